import { noopHandler } from '#/marketplaces/handler/absentOperations'
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { facebookSession } from './facebookSession'

export const Facebook = defineCookieHandler({
  ...facebookSession,
  isBuilt: false,
  operations: () => ({ connect: noopHandler, getCategorySpecifics: noopHandler }),
})
