import type { Category } from '../taxonomy/category'
import type { SaleAmounts } from './SaleRecord'

export type MarkAsSoldFormType = 'new' | 'edit' | 'sale_detection'

export type StatusAfterSale = 'listed' | 'sold' | 'delisted'

/** What becomes of a listed listing once the sale is recorded. */
export type NewListingQuantity = {
  marketplace: string
  quantity: number
  status: StatusAfterSale
  listingUrl?: string
}

/** An amount is text while the seller types it. */
export type FormSaleRecord = { marketplace: string } & {
  [Amount in keyof SaleAmounts]: SaleAmounts[Amount] | string
}

export type MarkAsSoldValues = {
  /** A marketplace or another place of sale. */
  marketplaceID: string
  saleRecord: FormSaleRecord
  /** The amounts with which the form opened, which the web API is told about a detected sale. */
  priceSold?: number | string
  costOfItem?: number | string
  marketplaceFees?: number | string
  shippingExpenses?: number | string
  quantitySold: number
  /** The item's stock before the sale. */
  currentQuantity: number
  newListingsQuantity: NewListingQuantity[]
  manageMQCheck?: boolean
  shouldRelistCheck?: boolean
  /** As text: "yyyy-MM-dd". */
  dateListed?: string | Date
  dateSold?: string | Date
  brand?: string
  category?: Category
}

export type MarkAsSoldFormValues = { markAsSold: MarkAsSoldValues }
