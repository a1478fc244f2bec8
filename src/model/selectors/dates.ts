import { mapValues, pickBy } from 'es-toolkit/object'
import { isSet } from '../emptiness'
import { getValidDate, getValidTime } from '../getValidDate'
import type { ListingsByPlace, StoredListing } from '../item/Listing'
import type { StoredDate } from '../item/StoredDate'
import { listOrEmpty } from '../storedValues'
import { itemAllListings, itemListings } from './listingSources'
import { itemAllSales } from './sales'
import { itemSelector } from './selector'

type MaybeDate = StoredDate | undefined

const usableTimes = (dates: MaybeDate[]) => dates.map(getValidTime).filter(isSet)

const earliest = (times: number[]) => (times.length > 0 ? Math.min(...times) : undefined)

const latest = (times: number[]) => (times.length > 0 ? Math.max(...times) : undefined)

const datesByListing = (listings: ListingsByPlace, dateOf: (listing: StoredListing) => MaybeDate) =>
  mapValues(listings, (listing) => (listing ? getValidDate(dateOf(listing)) : undefined))

function millisecondsSince(date: MaybeDate): number | undefined {
  const time = getValidTime(date)
  return time === undefined ? undefined : Math.abs(Date.now() - time)
}

export const lastListingDate = (listing: StoredListing) => listOrEmpty(listing.lastDateListed).at(-1)

/** The moment at which the delisting was queued. */
export const delistingDate = (listing: StoredListing) => listing.lastStatusDate?.queueDelisting

/** Now, for an item that does not say. */
export const itemDateCreated = itemSelector((item) => getValidDate(item.dateCreated) ?? new Date())

export const itemDateModified = itemSelector((item) => getValidDate(item.dateLastModified))

export const itemDates = itemSelector((item) => ({
  date_created: itemDateCreated(item),
  date_modified: itemDateModified(item),
}))

export const itemMillisecondsSinceCreated = itemSelector((item) => millisecondsSince(item.dateCreated))

export const itemMillisecondsSinceModified = itemSelector((item) => millisecondsSince(item.dateLastModified))

export const itemAllDatesListed = itemSelector((item) =>
  usableTimes(Object.values(itemAllListings(item)).map((listing) => listing?.dateListed)),
)

export const itemDatesListedFromSales = itemSelector((item) =>
  usableTimes(itemAllSales(item).map((sale) => sale.date_listed)),
)

export const itemFirstDateListed = itemSelector((item) =>
  getValidDate(earliest([...itemAllDatesListed(item), ...itemDatesListedFromSales(item)])),
)

export const itemLastDateListed = itemSelector((item) => {
  const relistings = Object.values(itemAllListings(item)).flatMap((listing) =>
    listOrEmpty(listing?.lastDateListed),
  )
  const times = [...itemAllDatesListed(item), ...usableTimes(relistings)]
  return getValidDate(latest(times.filter((time) => time > 0)))
})

export const itemDateListedByMarketplace = itemSelector((item) =>
  datesByListing(itemListings(item), (listing) => listing.dateListed),
)

export const itemDateLastListedByMarketplace = itemSelector((item) =>
  datesByListing(itemAllListings(item), lastListingDate),
)

export const itemDateLastListedByListedMarketplace = itemSelector((item) =>
  datesByListing(
    pickBy(itemAllListings(item), (listing) => listing?.status?.listed === true),
    (listing) => lastListingDate(listing) ?? listing.lastStatusDate?.listed,
  ),
)

export const itemDateDelistedByMarketplace = itemSelector((item) =>
  datesByListing(itemListings(item), delistingDate),
)

/** In milliseconds. */
export const itemLastListedDate = itemSelector(
  (item) => latest(usableTimes(Object.values(itemDateLastListedByMarketplace(item)))) ?? null,
)

/** From when the item's age on the marketplaces is measured, in milliseconds. */
export const itemDateForStaleCalculation = itemSelector(
  (item) =>
    latest(usableTimes(Object.values(itemDateLastListedByListedMarketplace(item)))) ??
    getValidTime(item.dateCreated),
)
