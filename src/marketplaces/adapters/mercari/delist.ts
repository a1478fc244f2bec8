import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { DelistArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { requireListedID } from '#/marketplaces/shared/requireListedID'
import { explainFailure } from './api/explainFailure'
import { callerOf } from './api/MercariCaller'
import { runOperation } from './api/runOperation'
import { MercariRefusalError } from './api/sendMercariRequest'
import { cancelListing, saysListingIsGone } from './wire/listing'

export async function delist(context: MarketplaceHandlerContext, args: DelistArgs): Promise<void> {
  const listedID = requireListedID(args.item, 'mercari')
  try {
    await runOperation(callerOf(context, args), cancelListing, listedID)
  } catch (error) {
    if (error instanceof MercariRefusalError && saysListingIsGone(error.errors)) {
      throw TralixError.fromError(error, errorMessagesDict.delist.itemNotFound, { allowRetry: false })
    }
    throw explainFailure(error)
  }
}
