/*
 * Turns a listing address into the product id that delisting needs. The slug is taken from the
 * address, the product is looked up by that slug, and the id is read from the answer. A failure at
 * any of these three steps goes through badAddress.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { MarkAsListedArgs, MarkAsListedData } from '#/marketplaces/handler/MarketplaceHandler'
import { getListingIDFromUrl } from '#/marketplaces/listingAddresses/getListingIDFromUrl'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { getAuthToken } from './depopApi'
import { PAGE_HEADERS, readProductId } from './wire/requests'

/** An address holds the product's slug, but only its number can take it down. */
export async function getMarkAsListedData(args: MarkAsListedArgs): Promise<MarkAsListedData> {
  const { listingURL, countryCode, cookies, userAgent } = args
  // The cookies are left empty because the Authorization header identifies the seller.
  // getAuthToken still reads the token from the real cookies and throws if it is missing.
  const send = sessionRequest(
    { cookies: '', userAgent },
    { ...PAGE_HEADERS, Authorization: getAuthToken(cookies) },
  )
  const slug = getListingIDFromUrl('depop', listingURL, countryCode) || badAddress()
  const product = await send({ url: DEPOP.getListingDetailsUrl(slug) }).catch(badAddress)
  return { listingURL, listingID: readProductId(product) ?? badAddress() }
}

/**
 * Returning never lets this stand after || and ?? and serve as a catch handler without widening
 * the result types.
 */
function badAddress(cause?: unknown): never {
  throw TralixError.fromError(cause, errorMessagesDict.depop.badListingUrl)
}
