import { isWebAddress } from '#/core/links/isWebAddress'
import { lookUp } from '#/model/lookUp'
import { listingAddressPatterns } from './listingAddressPatterns'

/** The identifier in a listing's web address, or "" when the address is not one of that marketplace and country. */
export function getListingIDFromUrl(marketplaceID: string, url: string, countryCode: string): string {
  if (!isWebAddress(url)) return ''
  const patterns = lookUp(lookUp(listingAddressPatterns, marketplaceID) ?? {}, countryCode) ?? []
  const address = url.replace(/\/$/, '')
  const match = patterns.map((pattern) => pattern.exec(address)).find(Boolean)
  return match?.at(-1) ?? ''
}
