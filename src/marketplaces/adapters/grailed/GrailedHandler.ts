/*
 * Assembles the Grailed handler from the session settings and the marketplace operations. Listing,
 * reading the user and finding items for offers are bound to a context with Grailed's own logger,
 * while delist and sendOffers are passed on directly and work from their arguments alone.
 */
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import type { GetUserArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { withLogger } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { delist } from './delist'
import { getEligibleItemsToOffer } from './getEligibleItemsToOffer'
import { type GrailedExtras, getUser } from './getUser'
import { grailedSession } from './grailedSession'
import { list } from './list'
import { sendOffers } from './sendOffers'

export const GrailedHandler = defineCookieHandler<GrailedExtras>({
  ...grailedSession,
  operations(given) {
    const context = withLogger(given, given.logger.extend('grailed:handler:mobile'))
    // One function serves both getUser and connect, so connecting amounts to reading the user.
    const readUser = (session: GetUserArgs) => getUser(context, session)
    return {
      getUser: readUser,
      connect: readUser,
      list: (args) => list(context, args),
      delist,
      getEligibleItemsToOffer: (args) => getEligibleItemsToOffer(context, args),
      sendOffers,
    }
  },
})
