import { cors } from 'hono/cors'
import { APP_ORIGINS } from './ownAddresses'

/** Lets the app's page call a server. Only for those that know their caller by a token, never by a cookie. */
export const crossOrigin = cors({
  origin: APP_ORIGINS,
  credentials: true,
  exposeHeaders: ['x-http-session-id', 'x-client-wire-protocol'],
  maxAge: 600,
})
