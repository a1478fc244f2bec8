/*
 * Gathers what the listing card shows from the item and its listing on one marketplace. The status
 * and the created and modified dates fall back to the item's; the listed date, ID and URL come
 * from the listing alone, and a URL that fails isWebAddress is dropped.
 */
import { TimestampConverter } from '#/core/dates/printDates'
import { TimestampTimeAgo } from '#/core/dates/TimestampTimeAgo'
import { isWebAddress } from '#/core/links/isWebAddress'
import { useCountryCode } from '#/core/session/useCountryCode'
import { useItemSelectors } from '#/item/store/itemContexts'
import { getValidTime } from '#/model/getValidDate'
import { firstStatusKey } from '#/model/item/ListingStatus'

/** The facts of a listing. The item's own stand in for those that it lacks, and for all on the general form. */
export function useInformation(marketplaceID: string) {
  const selectors = useItemSelectors()
  const countryCode = useCountryCode()
  const item = selectors.item()
  const listing = selectors.listing(marketplaceID)
  // Of several listing dates the last in the array counts. A value that is not an array gives no
  // date.
  const listed = Array.isArray(listing?.lastDateListed)
    ? getValidTime(listing.lastDateListed.at(-1))
    : undefined
  // Takes the first key whose value is truthy, so { a: false, b: true } gives 'b'. It is used when
  // the listing has no status key.
  const completeness = Object.entries(item?.status ?? {}).find(([, isSet]) => isSet)?.[0]

  return {
    listedID: listing?.listedID,
    listingURL: isWebAddress(listing?.listingURL) ? listing?.listingURL : undefined,
    status: firstStatusKey(listing?.status) ?? completeness,
    created: TimestampConverter(
      getValidTime(listing?.dateCreated) ?? getValidTime(item?.dateCreated),
      false,
      countryCode,
    ),
    lastModified: TimestampTimeAgo(
      getValidTime(listing?.dateLastModified) ?? getValidTime(item?.dateLastModified),
    ),
    lastListed: TimestampConverter(listed, false, countryCode),
  }
}
