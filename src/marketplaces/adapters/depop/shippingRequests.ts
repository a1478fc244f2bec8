import { unreadable } from '#/marketplaces/requests/readAnswer'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { depopApi, failLookup } from './depopApi'
import { getShippingSizes, readAddresses, readShippingPreferences } from './wire/account'

type Asker = { authToken: string }

/** The ways in which a seller of this country may ship. */
export async function getShippingPreferencesService({
  authToken,
  countryCode,
}: Asker & { countryCode: string }) {
  const answer = await depopApi(authToken)({
    url: DEPOP.shippingPreferencesUrl,
    headers: { 'X-Country-Code': countryCode.toUpperCase() },
  }).catch(failLookup)
  return readShippingPreferences(answer) ?? unreadable('depop', 'shipping preferences')
}

/** The seller's addresses from which a carrier ships. */
export async function getAddressProvidersService({ authToken }: Asker, shippingProviderId: string) {
  const answer = await depopApi(authToken)({
    url: DEPOP.shippingAddressesProvidersUrl,
    params: { providers: shippingProviderId },
  }).catch(failLookup)
  return readAddresses(answer) ?? unreadable('depop', 'addresses')
}

/** A carrier's parcel sizes, whose cost depends on the price of what is in them. */
export async function getShippingSizeProvidersService(
  { authToken, currencyCode }: Asker & { currencyCode: string },
  { shippingProviderId, price }: { shippingProviderId: string; price: string },
) {
  const answer = await depopApi(authToken)({
    url: DEPOP.shippingProvidersUrl,
    params: { ids: shippingProviderId, itemCurrency: currencyCode, itemCost: price || undefined },
  }).catch(failLookup)
  return getShippingSizes(answer, shippingProviderId)
}
