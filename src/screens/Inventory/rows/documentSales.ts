import { getValidTime } from '#/model/getValidDate'
import type {
  InventorySearchDocument,
  SearchListings,
  SearchSale,
} from '#/model/search/InventorySearchDocument'
import { isRecord, listOrEmpty, recordOrEmpty } from '#/model/storedValues'

export const ESItemListings = (document: InventorySearchDocument): SearchListings =>
  recordOrEmpty(document.listings)

/** An external entry takes the place of the listing under the same key, except for Vinted's. */
function ESItemAllListings(document: InventorySearchDocument): SearchListings {
  const { vinted } = ESItemListings(document)
  return {
    ...ESItemListings(document),
    ...recordOrEmpty(document.external_listings),
    ...(vinted && { vinted }),
  }
}

/** The sales of all listings, and the item's own sale unless it repeats one of them. */
export function ESItemAllSales(document: InventorySearchDocument): SearchSale[] {
  const sales = Object.values(ESItemAllListings(document)).flatMap((listing) =>
    listOrEmpty(listing?.sales).filter(isRecord),
  )
  const own = recordOrEmpty(document.sale)
  const isRepeated = sales.some(
    ({ marketplace, date_sold }) =>
      marketplace === own.marketplace && String(date_sold) === String(own.date_sold),
  )
  return Object.keys(own).length === 0 || isRepeated ? sales : [...sales, own]
}

/** Of the latest sale. One without a date counts only where no sale has one. */
export function getLastSoldInfo(document: InventorySearchDocument) {
  const timeOf = (sale: SearchSale) => getValidTime(sale.date_sold) ?? 0
  const latest = ESItemAllSales(document)
    .sort((a, b) => timeOf(a) - timeOf(b))
    .at(-1)
  return { marketplaceSold: latest?.marketplace, dateSold: latest?.date_sold }
}
