import type { ConnectedAccount, SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { explainFailure } from './api/explainFailure'
import { openSession } from './api/mercariUserService'

export async function getUser(
  { logger }: MarketplaceHandlerContext,
  session: SessionArgs,
): Promise<ConnectedAccount> {
  logger.debug('Reading the signed-in seller')
  try {
    const { user } = await openSession(sessionRequest(session))
    return { user, extras: {} }
  } catch (error) {
    throw explainFailure(error)
  }
}
