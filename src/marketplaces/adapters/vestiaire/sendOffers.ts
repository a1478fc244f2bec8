import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { SendOffersArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { offerToEachBuyer } from '#/marketplaces/offers/offerToEachBuyer'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'
import { isEmptyOrRecord, unreadable } from '#/marketplaces/requests/readAnswer'
import { VESTIAIRE } from '#/model/marketplaces/constants/vestiaire'
import { checkAnswer } from './checkAnswer'
import type { VestiaireExtras } from './getUser'
import type { VCClient } from './MobileVCClient'
import { offerClient } from './offerClient'
import { negotiationBody } from './wire/offers'

export async function sendOffers(args: SendOffersArgs<VestiaireExtras>) {
  const client = await offerClient(args.connection)
  return offerToEachBuyer(args, (record) => negotiate(client, record))
}

const failed = (cause: unknown) => TralixError.fromError(cause, errorMessagesDict.unhandled)

async function negotiate({ sendRequest, credentials, authToken }: VCClient, { item, offer }: TralixOffer) {
  const currency = credentials.v2['x-currency']
  // The offer was reckoned in dollars.
  if (currency !== 'USD') throw new TralixError(errorMessagesDict.unhandled, {}, { currency })

  const request = sendRequest({
    method: 'POST',
    url: VESTIAIRE.getSendOffersUrl(item.listingId),
    headers: { __session: authToken },
    params: credentials.v2,
    data: negotiationBody(item.offersTo[0]?.id ?? '', offer.offerPrice, currency),
    maxRedirects: 0,
  })
  if (!isEmptyOrRecord(await checkAnswer(request, { failed }))) unreadable('vestiaire', 'offer')
}
