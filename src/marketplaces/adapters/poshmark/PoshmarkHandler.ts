import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import type { GetUserArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { delist } from './delist'
import { fetchAccount, type PoshmarkExtras } from './fetchAccount'
import { getEligibleItemsToOffer } from './getEligibleItemsToOffer'
import { list } from './list'
import { poshmarkSession } from './poshmarkSession'
import { sendOffers } from './sendOffers'

export const PoshmarkHandler = defineCookieHandler<PoshmarkExtras>({
  ...poshmarkSession,
  isBuilt: true,
  operations(context) {
    const logger = context.logger.extend('poshmark:handler')
    const getUser = (session: GetUserArgs) => {
      logger.debug('Reading the signed-in seller')
      return fetchAccount(sessionRequest(session))
    }
    return {
      getUser,
      connect: getUser,
      list: (args) => list(context, args),
      delist,
      getEligibleItemsToOffer: (args) => getEligibleItemsToOffer(context, args),
      sendOffers,
    }
  },
})
