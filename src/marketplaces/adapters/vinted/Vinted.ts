import { noOffers } from '#/marketplaces/handler/absentOperations'
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { vintedSession } from './vintedSession'

export const Vinted = defineCookieHandler({
  ...vintedSession,
  isBuilt: false,
  operations: () => noOffers,
})
