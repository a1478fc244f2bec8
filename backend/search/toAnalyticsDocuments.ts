/*
 * Flattens a stored item into one analytics document per sale, or a single one without a sale if
 * nothing was sold. The item's fields are repeated in each document, but only the first holds the
 * quantity left, so a sum over the documents counts the stock once.
 */
import type { StoredItem } from '#/model/item/Item'
import type { SaleRecord } from '#/model/item/SaleRecord'
import type { AnalyticsDocument } from '#/model/search/AnalyticsDocument'
import { itemDateForStaleCalculation, itemFirstDateListed } from '#/model/selectors/dates'
import { itemLabels, itemMainCategory, itemSubCategory } from '#/model/selectors/fields'
import { itemGeneralDetails } from '#/model/selectors/listingSources'
import { saleFigures } from '#/model/selectors/profits'
import { itemQuantityLeft } from '#/model/selectors/quantities'
import { itemAllSales } from '#/model/selectors/sales'
import { date, text } from './indexedValues'

const toSale = (sale: SaleRecord): AnalyticsDocument['sale'] => ({
  ...saleFigures(sale),
  date_sold: date(sale.date_sold),
  marketplace: text(sale.marketplace),
  source: sale.source ?? 'listingSale',
})

export function toAnalyticsDocuments(stored: StoredItem): AnalyticsDocument[] {
  // Without a valid first listing date, the date for the listing calculation stays undefined too.
  // With one, it also serves as the fallback there.
  const date_listed = date(itemFirstDateListed(stored))
  const item = {
    labels: [...itemLabels(stored)],
    category: text(itemMainCategory(stored)),
    subcategory: text(itemSubCategory(stored)),
    brand: text(itemGeneralDetails(stored).brand),
    date_listed,
    date_for_listing_calculation: date_listed && (date(itemDateForStaleCalculation(stored)) ?? date_listed),
  }
  // With no sales, firstSale is undefined and laterSales is empty.
  const [firstSale, ...laterSales] = itemAllSales(stored).map(toSale)
  return [
    { user_id: stored.userID, item: { ...item, quantity: itemQuantityLeft(stored) }, sale: firstSale },
    ...laterSales.map((sale) => ({ user_id: stored.userID, item, sale })),
  ]
}
