import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { kidizenSession } from './kidizenSession'

export const KidizenHandler = defineCookieHandler({
  ...kidizenSession,
  isBuilt: false,
})
