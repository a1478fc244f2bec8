import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { Connection } from '#/marketplaces/handler/MarketplaceHandler'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import type { VestiaireExtras } from './getUser'
import { MobileVCClient } from './MobileVCClient'

export async function offerClient(connection: Connection<VestiaireExtras>) {
  const { authToken } = connection.extras
  if (!authToken) throw new TralixError(errorMessagesDict.vestiaire.unableToGetAccessToken)
  return MobileVCClient(sessionRequest(connection), authToken)
}
