/** An ISO text, or milliseconds. */
export type SearchDate = string | number

export type SearchSale = {
  marketplace?: string
  date_sold?: SearchDate
  price_sold?: number | null
  product_cost?: number | null
  marketplace_fees?: number | null
  shipping_cost?: number | null
  quantity?: number
  is_missing_sale_details?: boolean
}

type SearchAttemptMessage = {
  type?: string
  origin?: string
  timestamp?: SearchDate
  message?: string
}

export type SearchListing = {
  status?: string
  listing_url?: string
  date_listed?: SearchDate
  date_last_listed?: SearchDate
  sales?: SearchSale[]
  delisting_attempt_messages?: SearchAttemptMessage[]
}

export type SearchListings = Record<string, SearchListing | undefined>

/** One item as the inventory index holds it. The index is written outside the app, so any field may be missing. */
export type InventorySearchDocument = {
  item_id: string
  doc_id?: string
  doc_status?: string
  item?: {
    title?: string
    sku?: string
    /** The address of the first photo, 150 pixels wide. */
    cover?: string
    price?: number
    status?: string | string[]
    origin?: string
    quantity?: number
    notes?: string
    category?: string
    labels?: string[]
    listed_on?: string[]
    not_listed_on?: string[]
    date_created?: SearchDate
    date_modified?: SearchDate
    date_listed?: SearchDate
    date_last_listed?: SearchDate
    date_for_stale_calculation?: SearchDate
  }
  listings?: SearchListings
  external_listings?: SearchListings
  /** The one sale of an item from before sales were kept per listing; otherwise empty. */
  sale?: SearchSale
  shipping?: { carrier?: string; date_shipped?: SearchDate }
}
