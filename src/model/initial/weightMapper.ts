import type { Weight } from '#/model/item/GeneralDetails'

/** A package weight as Shopify takes it: decimal pounds with four decimals. */
export function weightMapper({ pounds, ounces }: Partial<Weight> = {}): string {
  return (Number(pounds || 0) + Number(ounces || 0) / 16).toFixed(4)
}
