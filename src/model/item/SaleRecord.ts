import type { StoredDate } from './StoredDate'

/** Recorded on a listing, the item's one sale from before that, or detected by the back end. */
export type SaleSource = 'listingSale' | 'saleRecord' | 'saleEvent'

/** An amount is null where the seller left it empty. */
export type SaleAmounts = {
  price_sold?: number | null
  product_cost?: number | null
  marketplace_fees?: number | null
  shipping_cost?: number | null
  shipping_credit?: number | null
  other_fees?: number | null
}

/** One sale. Detected and old sales may lack any field. */
export type SaleRecord = SaleAmounts & {
  id?: string
  source?: SaleSource
  /** The back end's event, on detected sales. */
  event_id?: string
  /** A marketplace, or another place of sale such as "in-person". */
  marketplace?: string
  /** The app writes milliseconds. */
  date_listed?: StoredDate
  date_sold?: StoredDate
  /** Units sold. */
  quantity?: number
  product_cost_original?: number | null
}
