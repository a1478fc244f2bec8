/*
 * Checks the starting values of the sale form, for a new sale and for a correction, and the number
 * of sale places per country. Items are made from the initial form values with a few paths
 * overwritten.
 */
import set from 'es-toolkit/compat/set'
import { extractLocalDate } from '#/core/dates/printDates'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import { buildFormValues, buildFormValuesFromSaleToEdit } from './buildFormValues'
import { getMarkAsSoldMarketplaceID } from './salePlaces'

/**
 * Months count from 0, so 4 is May. The date is local midnight, which prints as 2024-05-05 in any
 * time zone.
 */
const MAY_5 = new Date(2024, 4, 5).getTime()
/**
 * It has no id, and its amounts cover three cases: a readable text becomes 12.5, an unreadable one
 * becomes 0, and null stays null.
 */
const LEGACY = { marketplace: 'etsy', price_sold: '12.5', other_fees: 'abc', marketplace_fees: null }
const today = extractLocalDate(Date.now())

function itemWith(values: Record<string, unknown>) {
  // set changes the object it is given and returns it, so the loop below can ignore its result.
  const item = set(getInitFormValues(), 'generalDetails.price', '40')
  for (const [path, value] of Object.entries(values)) set(item, path, value)
  return item
}

test.each<[string, Record<string, unknown>, string | undefined, object]>([
  [
    'no place',
    { dateCreated: MAY_5 },
    undefined,
    { priceSold: 40, costOfItem: '', dateListed: '2024-05-05', dateSold: today },
  ],
  ["the listing's own price", { 'listings.etsy.overrides.price': '44' }, 'etsy', { priceSold: 44 }],
  [
    'an auction',
    { 'listings.ebay.marketplaceSpecifics.pricingFormatDetails': { auction: { buyItNowPrice: '55' } } },
    'ebay',
    { priceSold: 55 },
  ],
  [
    'a listing that has sold before',
    { 'listings.etsy.dateSold': MAY_5, 'listings.etsy.sales': [{ marketplace: 'etsy' }] },
    'etsy',
    { dateSold: today },
  ],
  [
    'a legacy sale and no place',
    { saleRecord: LEGACY },
    undefined,
    { marketplaceID: 'etsy', saleRecord: { price_sold: 12.5, other_fees: 0, marketplace_fees: null } },
  ],
  ['a legacy sale and a place', { saleRecord: LEGACY }, 'other', { marketplaceID: 'other', priceSold: 40 }],
])('a new sale starts from %s', (_, values, place, expected) => {
  expect(buildFormValues(itemWith(values), place)).toMatchObject(expected)
})

test('a price of 0 stays when its sale is corrected', () => {
  const values = buildFormValuesFromSaleToEdit(
    itemWith({}),
    { id: 'gift', price_sold: 0, quantity: 1 },
    'etsy',
  )
  expect(values.saleRecord).toEqual({ marketplace: 'etsy', price_sold: 0 })
})

test('the places of sale go by the country', () => {
  // The full list has 25 places. The US lacks two and the UK three, while IT has no entry and so
  // gets them all.
  expect(['US', 'UK', 'IT'].map((country) => getMarkAsSoldMarketplaceID(country).length)).toEqual([
    23, 22, 25,
  ])
})
