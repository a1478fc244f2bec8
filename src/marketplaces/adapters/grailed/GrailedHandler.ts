import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { grailedSession } from './grailedSession'

export const GrailedHandler = defineCookieHandler({
  ...grailedSession,
  isBuilt: false,
})
