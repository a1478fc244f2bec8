/*
 * Connects a Depop account: it reads who the seller is from the home page, then gathers the extras
 * that listing relies on later. The user comes first, so a signed-out page stops the work before
 * the API is asked for anything. Shipping preferences and the payment check come next, and the
 * addresses follow because they are requested for each carrier found.
 */
import { uniqBy } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { depopCurrencyCodeMap } from '#/marketplaces/countries/countryTables'
import type { ConnectedAccount, GetUserArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { PARTNER_HEADER, sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { depopApi, failLookup, getAuthToken } from './depopApi'
import { getAddressProvidersService, getShippingPreferencesService } from './shippingRequests'
import { type Address, type ParcelSize, readSellerStatus, SELLER_STATUS_URL } from './wire/account'
import { extractUserInfo } from './wire/homePage'

export type DepopExtras = {
  countryCode: 'us' | 'gb'
  currencyCode: string
  /**
   * Holds the whole header value with its "Bearer " prefix, as getAuthToken returns it.
   */
  authToken: string
  /** The carriers that sell the seller a label. */
  shippingProviderIDs: string[]
  addressProviders: Address[]
  /** What the form last looked up. */
  shippingSizeProviders: ParcelSize[]
}

export async function getUser(args: GetUserArgs): Promise<ConnectedAccount<DepopExtras>> {
  const send = sessionRequest(args, PARTNER_HEADER)
  const user = extractUserInfo(
    await send<string>({ url: DEPOP.baseUrl, responseType: 'text' }).catch(failLookup),
  )
  // The value UK gives gb, and a missing country gives us. The choice decides both the currency
  // and the country header of the shipping request.
  const countryCode = args.countryCode === 'UK' ? 'gb' : 'us'
  return { user, extras: await getUserExtras({ authToken: getAuthToken(args.cookies), countryCode }) }
}

async function getUserExtras(seller: Pick<DepopExtras, 'authToken' | 'countryCode'>): Promise<DepopExtras> {
  // Neither request needs the other's answer, so they run side by side, and the first failure
  // rejects both.
  const [{ shipping_providers: providers }, canBePaid] = await Promise.all([
    getShippingPreferencesService(seller),
    hasPaymentProvider(seller.authToken),
  ])
  // An account that cannot be paid is refused here, before any addresses are fetched.
  if (!canBePaid) throw new TralixError(errorMessagesDict.depop.paymentError)

  // The seller's own shipping has no drop_off_info, so it is left out and no addresses are
  // requested for it.
  const shippingProviderIDs = providers.filter(({ drop_off_info }) => drop_off_info).map(({ id }) => id)
  // Carriers may share an address. Lists with ids A, B and B, C flatten to four entries, and
  // uniqBy below leaves A, B and C.
  const addresses = await Promise.all(shippingProviderIDs.map((id) => getAddressProvidersService(seller, id)))
  return {
    ...seller,
    currencyCode: depopCurrencyCodeMap[seller.countryCode],
    shippingProviderIDs,
    addressProviders: uniqBy(addresses.flat(), ({ id }) => id),
    shippingSizeProviders: [],
  }
}

/**
 * One connected provider is enough, and a null provider or flag counts as not connected. An answer
 * that cannot be read is an error, not a "no".
 */
async function hasPaymentProvider(authToken: string): Promise<boolean> {
  const answer = await depopApi(authToken)({ url: SELLER_STATUS_URL }).catch(failLookup)
  const { payPal, stripe } = readSellerStatus(answer) ?? unreadable('depop', 'seller status')
  return Boolean(payPal?.isConnected || stripe?.isConnected)
}
