/*
 * Runs whole documents through `elasticToInventoryItem` and checks the places where it has to
 * choose: which sale is the latest, when a sold item gets an error, what its warnings name, and
 * what becomes of damaged fields. `rowOf` supplies the ID and the answers to both option
 * questions, so a case states only the fields it is about.
 */
import type { InventorySearchDocument, SearchSale } from '#/model/search/InventorySearchDocument'
import { elasticToInventoryItem } from './elasticToInventoryItem'

type Fields = Omit<InventorySearchDocument, 'item_id'>

const MARCH = '2024-03-05T10:00:00.000Z'
const APRIL = '2024-04-05T10:00:00.000Z'

const sale = (marketplace: string, date_sold?: string, more?: SearchSale) => ({
  marketplace,
  date_sold,
  ...more,
})

const rowOf = (fields: Fields, isMultiQuantity = true) =>
  elasticToInventoryItem(
    { item_id: 'i1', ...fields },
    { isMultiQuantityItemsEnabled: () => isMultiQuantity, isListableMarketplace: (id) => id !== 'sellhound' },
  )

// In the last two cases the losing sale has the later date, April against March. So they show that
// one entry replaces the other before any dates are compared.
test.each<[string, Fields, string]>([
  [
    'the greatest date',
    { listings: { ebay: { sales: [sale('ebay', APRIL)] } }, sale: sale('etsy', MARCH) },
    'ebay',
  ],
  ['not an undated one', { listings: { ebay: { sales: [sale('ebay', MARCH), sale('etsy')] } } }, 'ebay'],
  [
    "an external entry's, over the listing's",
    {
      listings: { whatnot: { sales: [sale('own', APRIL)] } },
      external_listings: { whatnot: { sales: [sale('external', MARCH)] } },
    },
    'external',
  ],
  [
    "on Vinted the listing's",
    {
      listings: { vinted: { sales: [sale('own', MARCH)] } },
      external_listings: { vinted: { sales: [sale('external', APRIL)] } },
    },
    'own',
  ],
])('the latest sale is %s', (_, fields, marketplace) => {
  expect(rowOf(fields).marketplaceSold).toBe(marketplace)
})

// In the last case the quantity is 3, but with multi-quantity off it is not looked at, so the
// error stands.
test.each<[number | undefined, boolean, string | undefined]>([
  [0, true, 'error.listing.quantity'],
  [3, true, undefined],
  [undefined, true, 'This item is still listed on:'],
  [3, false, 'This item is still listed on:'],
])(
  'sold and still listed, with quantity %s and multi-quantity %s: %s',
  (quantity, isMultiQuantity, groupKey) => {
    // Only eBay and Poshmark are to be named: "delisting" is still under way, "delisted" is over,
    // and `rowOf` declares sellhound not listable.
    const listings = {
      ebay: { status: 'listed' },
      poshmark: { status: 'delisting' },
      depop: { status: 'delisted' },
      sellhound: { status: 'listed' },
    }
    const { errors } = rowOf({ item: { quantity }, listings, sale: sale('etsy', MARCH) }, isMultiQuantity)
    expect(errors).toEqual(groupKey ? [{ groupKey, bulletKeys: ['eBay', 'Poshmark'] }] : [])
  },
)

test('each detail that a flagged sale lacks is named once, and the category only for an item that sold', () => {
  // A cost of 0 counts as given. Both flagged sales lack the price, yet it is expected once; the
  // third sale has an empty marketplace but no flag, so it adds nothing.
  const flagged = { is_missing_sale_details: true, product_cost: 0, marketplace_fees: 1, quantity: 1 }
  const sales = [
    sale('ebay', MARCH, { ...flagged, shipping_cost: 2 }),
    sale('ebay', APRIL, flagged),
    sale(''),
  ]

  expect(rowOf({ listings: { ebay: { sales } } }).warnings[0]?.bulletKeys).toEqual(
    ['price_sold', 'shipping_cost', 'category'].map((detail) => `missing.saleDetails.${detail}`),
  )
  // The category is missing here too, but without a sale there is no warning.
  expect(rowOf({}).warnings).toEqual([])
})

test.each<unknown>([
  {},
  { item: null, listings: 'none', external_listings: [], sale: 3, shipping: null },
  {
    item: { title: {}, price: '5', status: [], labels: 'L1', listed_on: 7, date_created: 'soon', cover: [] },
    listings: { ebay: null, etsy: { sales: [null] }, depop: { sales: 'many' } },
  },
])('a damaged document makes an empty draft: %j', (fields) => {
  expect(rowOf(fields as Fields)).toMatchObject({
    title: '',
    previewImg: '',
    price: 0,
    status: ['draft'],
    labels: [],
    dateCreated: null,
    dateSold: null,
    listings: { ebay: { status: 'idle' } },
  })
})
