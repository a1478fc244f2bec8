import type { Marketplace } from '../marketplaces/marketplaces'
import type { GeneralDetails } from './GeneralDetails'
import type { ListingAttemptMessage } from './ListingAttemptMessage'
import type { ListingStatus, ListingStatusKey } from './ListingStatus'
import type { MarketplaceAccount } from './MarketplaceAccount'
import type { MarketplaceSpecifics } from './MarketplaceSpecifics'
import type { SaleRecord } from './SaleRecord'
import type { StoredDate } from './StoredDate'

/** A marketplace's own values of general fields; condition, colours and category are in its own codes. */
export type ListingOverrides = Partial<Omit<GeneralDetails, 'tags'>> & {
  /** Old items hold one comma-separated text. */
  tags?: string[] | string
  /** Mercari: the item has no brand. */
  noBrand?: boolean
  /** Grailed takes up to three brands. */
  brands?: string[]
}

/**
 * Answers to the category's own fields under "{category}_{field}", their units under "{category}_{field}_scale".
 * Each dot of a category identifier opens a nested record.
 */
export type CategorySpecificValues = Record<string, unknown>

/** The mark of the one attempt that may ask the marketplace with the seller's own session. */
export type ListingClaim = {
  attemptID: string
  status: 'listing' | 'delisting'
  /** To which a failure goes back. */
  previousStatus: ListingStatusKey
}

/** One marketplace's part of an item. */
export type Listing<M extends Marketplace = Marketplace> = {
  /** Never index by it: SellHound's listing says "shopify", an external one names its place of sale. */
  marketplaceID: string
  type: 'listing'
  dateCreated?: StoredDate
  dateLastModified?: StoredDate
  status: ListingStatus
  /** Null once the last attempt has ended. */
  claim?: ListingClaim | null
  /** When the listing last reached each status, in milliseconds. */
  lastStatusDate?: Partial<Record<ListingStatusKey, number>>
  /** The marketplace's identifier of the live listing; null once it is delisted. */
  listedID?: string | null
  listingURL?: string
  marketplaceAccount?: MarketplaceAccount | null
  overrides: ListingOverrides
  categorySpecifics: CategorySpecificValues
  marketplaceSpecifics: MarketplaceSpecifics[M]
  /** True at the path of each field that the seller has emptied or reset. Her defaults leave it alone. */
  initialByChoice?: Record<string, Record<string, unknown>>
  listingAttemptMessages?: ListingAttemptMessage[]
  delistingAttemptMessages?: ListingAttemptMessage[]
  sales?: SaleRecord[]
  dateListed?: StoredDate
  /** Every listing date, the latest last. */
  lastDateListed?: StoredDate[]
  dateSold?: StoredDate
  lastItemSharedAt?: StoredDate
}

export type Listings = { [M in Marketplace]: Listing<M> }

/** A listing as a document may hold it. */
export type StoredListing<M extends Marketplace = Marketplace> = Partial<Listing<M>>

/** Listings by marketplace or by any other place of sale. */
export type ListingsByPlace = Record<string, StoredListing | undefined>

export type StoredListings = { [M in Marketplace]?: StoredListing<M> } & ListingsByPlace
