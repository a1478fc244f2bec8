import { notImplemented } from '#/marketplaces/handler/absentOperations'
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { mercariSession } from './mercariSession'

export const MercariHandler = defineCookieHandler({
  ...mercariSession,
  isBuilt: false,
  operations: () => ({ getCategorySpecifics: notImplemented('Mercari getCategorySpecifics') }),
})
