import { noOffers } from '#/marketplaces/handler/absentOperations'
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import type { GetUserArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { withLogger } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { delist } from './delist'
import { getUser, type VintedExtras } from './getUser'
import { list } from './list'
import { vintedSession } from './vintedSession'

export const Vinted = defineCookieHandler<VintedExtras>({
  ...vintedSession,
  operations(context) {
    const readUser = (session: GetUserArgs) => getUser(context.logger.extend('vinted:getUser:web'), session)
    return {
      ...noOffers,
      getUser: readUser,
      connect: readUser,
      list: (args) => list(withLogger(context, context.logger.extend('vinted:createListing')), args),
      delist,
    }
  },
})
