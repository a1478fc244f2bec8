import { cors } from 'hono/cors'

/** Lets the app's page call a server. Only for those that know their caller by a token, never by a cookie. */
export const crossOrigin = cors({
  // The document client sends credentials, and browsers then refuse "*".
  origin: (origin) => origin,
  credentials: true,
  exposeHeaders: ['x-http-session-id', 'x-client-wire-protocol'],
  maxAge: 600,
})
