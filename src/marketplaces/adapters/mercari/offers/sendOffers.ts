import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import type { SendOffersArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { offerToEachBuyer } from '#/marketplaces/offers/offerToEachBuyer'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { explainFailure } from '../api/explainFailure'
import { callerOf, type MercariCaller } from '../api/MercariCaller'
import { runOperation } from '../api/runOperation'
import { getUser } from '../getUser'
import { offerToLiker } from '../wire/offers'
import { toCents } from '../wire/sellInput'

export async function sendOffers(context: MarketplaceHandlerContext, args: SendOffersArgs) {
  // A session that is over fails here, and not once for every buyer.
  await getUser(context, args.connection)
  const caller = callerOf(context, args.connection)
  return offerToEachBuyer(args, (record) => sendOffer(caller, record), {
    noBuyers: errorMessagesDict.mercari.emptyLikers,
  })
}

async function sendOffer(caller: MercariCaller, { item, offer }: TralixOffer) {
  const input = { itemId: item.listingId, buyerId: item.offersTo[0]?.id, price: toCents(offer.offerPrice) }
  const data = await runOperation(caller, offerToLiker, input).catch((error: unknown) => {
    throw explainFailure(error)
  })
  if (!data) unreadable('mercari', offerToLiker.name)
}
