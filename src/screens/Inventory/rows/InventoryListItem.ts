import type { Marketplace } from '#/model/marketplaces/marketplaces'

/** A heading with its points. Each is a key of the alert messages, or a text to show as it is. */
export type ItemAlertGroup = { groupKey: string; bulletKeys: string[] }

/** What a card shows of an item. Dates are milliseconds; title and SKU may hold highlight marks. */
export type InventoryListItem = {
  itemID: string
  objectID: string
  origin: string
  title: string
  sku: string
  previewImg: string
  price: number
  quantity: number | undefined
  notes: string
  labels: string[]
  status: string[]
  /** "idle" where the item has no listing. */
  listings: Record<Marketplace, { status: string; url?: string }>
  /** Such as "ebay listed" and "etsy not listed". */
  marketplace: string[]
  dateCreated: number | null
  /** When the item was first listed, else when it was created. */
  dateModified: number | null
  lastListedDate: number | null
  dateForStaleCalculation: number | null
  dateListedByMarketplace: Record<Marketplace, Date | undefined>
  dateLastListedByMarketplace: Record<Marketplace, Date | undefined>
  /** Of the latest sale, like `marketplaceSold`. */
  dateSold: number | null
  marketplaceSold: string | undefined
  carrier: string | null
  dateShipped: number | null
  warnings: ItemAlertGroup[]
  errors: ItemAlertGroup[]
}
