/** One sale of an item as the analytics index holds it, or the item alone while it has none. Dates are ISO texts. */
export type AnalyticsDocument = {
  user_id?: string
  item: {
    labels: string[]
    category?: string
    /** The category's whole path. */
    subcategory?: string
    brand?: string
    /** The units left. Only one of an item's documents has them, so that they are summed once. */
    quantity?: number
    date_listed?: string
    /** Present once the item has been listed. */
    date_for_listing_calculation?: string
  }
  sale?: {
    date_sold?: string
    marketplace?: string
    source: string
    quantity?: number
    price_sold?: number
    net_profits?: number
    product_cost?: number
    marketplace_fees?: number
    shipping_cost?: number
  }
}

type Within<Part extends 'item' | 'sale'> = `${Part}.${keyof NonNullable<AnalyticsDocument[Part]> & string}`

export type AnalyticsField = 'sale' | Within<'item'> | Within<'sale'>
