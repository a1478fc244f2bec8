import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { withLogger } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { forgetTokens } from './api/mercariUserService'
import { delist } from './delist'
import { getCategorySpecifics } from './getCategorySpecifics'
import { getUser } from './getUser'
import { list } from './list'
import { mercariSession } from './mercariSession'
import { getEligibleItemsToOffer } from './offers/getEligibleItemsToOffer'
import { sendOffers } from './offers/sendOffers'

export const MercariHandler = defineCookieHandler({
  ...mercariSession,
  operations(context) {
    const narrowed = withLogger(context, context.logger.extend('mercari:handler'))
    return {
      getUser: (args) => getUser(narrowed, args),
      connect: (args) => getUser(narrowed, args),
      disconnect: async () => forgetTokens(),
      getCategorySpecifics: (args) => getCategorySpecifics(narrowed, args),
      list: (args) => list(narrowed, args),
      delist: (args) => delist(narrowed, args),
      getEligibleItemsToOffer: (args) => getEligibleItemsToOffer(context, args),
      sendOffers: (args) => sendOffers(context, args),
    }
  },
})
