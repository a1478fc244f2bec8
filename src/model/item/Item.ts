import type { GeneralDetails } from './GeneralDetails'
import type { Listing, Listings, ListingsByPlace, StoredListings } from './Listing'
import type { SaleRecord } from './SaleRecord'
import type { StoredDate } from './StoredDate'

/** `notSaved` until the first save, then whether the general form is complete. */
type ItemStatusKey = 'notSaved' | 'complete' | 'inProgress'

export type ItemStatus = Partial<Record<ItemStatusKey, boolean>>

/** An item of the inventory, new or brought up to date by `afterLoad`. */
export type Item = {
  type: 'item'
  /** Empty, like `userID`, until the back end has created the document. */
  itemID: string
  userID: string
  /** The version of the document's shape. */
  version: number
  /** "tralix", or the marketplace that the item was imported from. */
  origin: string
  status: ItemStatus
  /** Identifiers of the seller's labels. */
  labels: string[]
  generalDetails: GeneralDetails
  listings: Listings
  dateCreated?: StoredDate
  dateLastModified?: StoredDate
  /** Listings that hold the sales made on places outside the catalogue, such as "in-person". */
  externalListings?: Record<string, Listing>
  /** The one sale of an item from before sales were kept per listing. */
  saleRecord?: SaleRecord | null

  // Written outside the app and passed on unchanged.
  shippingDetails?: Record<string, unknown> | null
  hasAISuggestions?: boolean
  suggestions?: unknown
  mongoDBID?: string
  hasMongoDBID?: boolean
}

/** An item as a document may hold it: old, half filled, with listings under any key. Every `Item` is one. */
export type StoredItem = Partial<Omit<Item, 'generalDetails' | 'listings' | 'externalListings'>> & {
  generalDetails?: Partial<GeneralDetails>
  listings?: StoredListings
  externalListings?: ListingsByPlace
}
