import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import type { GetUserArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { delist } from './delist'
import { getEligibleItemsToOffer } from './getEligibleItemsToOffer'
import { getUser, type PoshmarkExtras } from './getUser'
import { list } from './list'
import { poshmarkSession } from './poshmarkSession'
import { sendOffers } from './sendOffers'

export const PoshmarkHandler = defineCookieHandler<PoshmarkExtras>({
  ...poshmarkSession,
  operations(context) {
    const logger = context.logger.extend('poshmark:handler')
    const readUser = (session: GetUserArgs) => {
      logger.debug('Reading the signed-in seller')
      return getUser(sessionRequest(session))
    }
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
