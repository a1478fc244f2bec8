/*
 * Defines the Poshmark handler by adding two operations to the shared session settings.
 */
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import type { GetUserArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { fetchAccount, type PoshmarkExtras } from './fetchAccount'
import { poshmarkSession } from './poshmarkSession'

export const PoshmarkHandler = defineCookieHandler<PoshmarkExtras>({
  ...poshmarkSession,
  isBuilt: true,
  operations(context) {
    const logger = context.logger.extend('poshmark:handler')
    // Serves as both `getUser` and `connect`, so a change here affects both. Each call builds its
    // own request function from the session it is given.
    const getUser = (session: GetUserArgs) => {
      logger.debug('Reading the signed-in seller')
      return fetchAccount(sessionRequest(session))
    }
    return {
      getUser,
      connect: getUser,
    }
  },
})
