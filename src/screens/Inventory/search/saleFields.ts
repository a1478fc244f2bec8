import { EXTERNAL_MARKETPLACES, MARKETPLACES } from '#/model/marketplaces/marketplaces'

// The places in a search document where a sale can stand.
export const OWN_SALE = 'sale'
export const LISTING_SALES = MARKETPLACES.map((id) => `listings.${id}.sales`)
export const EXTERNAL_SALES = EXTERNAL_MARKETPLACES.map((id) => `external_listings.${id}.sales`)

/** Gives the moment of an item's latest sale, or 0. The engine keeps a field's values in rising order. */
export function dateSoldScript(): string {
  const comparisons = [OWN_SALE, ...LISTING_SALES, ...EXTERNAL_SALES].map((sales) => {
    const field = `'${sales}.date_sold'`
    const dates = `doc[${field}]`
    return `if (doc.containsKey(${field}) && ${dates}.size() > 0) { long sold = ${dates}[${dates}.size() - 1].toInstant().toEpochMilli(); if (sold > latest) { latest = sold; } }`
  })
  return ['long latest = 0;', ...comparisons, 'return latest;'].join('\n')
}
