import { isSameDay } from 'date-fns/isSameDay'
import { getLocalDate } from '#/core/dates/readDates'
import { toNumber } from '#/core/numbers/toNumber'
import { getValidDate } from '#/model/getValidDate'
import type { Item } from '#/model/item/Item'
import type { MarkAsSoldValues } from '#/model/item/MarkAsSoldFormValues'
import type { SaleRecord } from '#/model/item/SaleRecord'

export type ComposedSale = SaleRecord & { id: string }

export const nullOrNumber = (value: unknown): number | null => toNumber(value) ?? null

/** The form asks for a day only, so a detected sale keeps its hour while its day stays. */
function momentOn(day: MarkAsSoldValues['dateSold'], stored: SaleRecord['date_sold']): number | null {
  const midnight = getLocalDate(day)
  const moment = getValidDate(stored)
  return nullOrNumber((moment && isSameDay(moment, midnight) ? moment : midnight).getTime())
}

/** The sale that the form describes. What the form does not ask for is carried over from the edited sale. */
export function composeSale(
  { saleRecord, quantitySold, dateListed, dateSold }: MarkAsSoldValues,
  item: Item,
  saleToEdit: ComposedSale,
): ComposedSale {
  const { shipping_credit, other_fees } = saleRecord
  return {
    ...(shipping_credit !== undefined && { shipping_credit: nullOrNumber(shipping_credit) }),
    ...(other_fees !== undefined && { other_fees: nullOrNumber(other_fees) }),
    ...saleToEdit,
    source: saleToEdit.source ?? 'listingSale',
    marketplace: saleToEdit.marketplace || saleRecord.marketplace,
    date_listed: nullOrNumber(getLocalDate(dateListed).getTime()),
    date_sold: momentOn(dateSold, saleToEdit.date_sold),
    quantity: Number(quantitySold),
    price_sold: nullOrNumber(saleRecord.price_sold),
    product_cost: nullOrNumber(saleRecord.product_cost),
    product_cost_original: nullOrNumber(saleRecord.product_cost) || toNumber(item.generalDetails.cost, 0),
    marketplace_fees: nullOrNumber(saleRecord.marketplace_fees),
    shipping_cost: nullOrNumber(saleRecord.shipping_cost),
  }
}
