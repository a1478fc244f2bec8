/*
 * Checks what the item selectors and the sale and quantity helpers return for small handwritten
 * items. The first group runs the whole item table over damaged data, looking only at stability
 * and at the input staying unchanged. The later cases pin down exact results for overrides, sales,
 * stock, status, dates and the search summary. Helpers that the table lacks, or holds under
 * another rule, are imported directly. The test functions are not imported, so the runner has to
 * provide them as globals.
 */
import type { StoredItem } from '../item/Item'
import { getNewListingStatus, getNewSaleQuantity } from './afterSale'
import { itemAllListings } from './listingSources'
import { getMissingSaleDetails } from './missingSaleDetails'
import { getGrossProfits, saleProfit } from './profits'
import * as quantities from './quantities'
import { select } from './select'

const { item: read } = select

const category = (id: string) => ({ id, path: [id], displayName: id, displayPath: ['Women', id] })

describe('every selector of an item', () => {
  type AnySelector = (item?: StoredItem | null) => unknown
  // These three entries hold groups of selectors, so they are taken out and flattened apart. A new
  // nested group in the table has to be named here too, or the loop below would try to call an
  // object.
  const { listing, override, listingStatus, ...flat } = read
  const selectors: AnySelector[] = [flat, listing, override, listingStatus].flatMap(Object.values)

  // Freezes the children before their parent. Module code is strict, so a selector that writes to
  // its input throws instead of passing unnoticed.
  function frozen<Value>(value: Value): Value {
    if (typeof value === 'object' && value !== null) Object.values(value).forEach(frozen)
    return Object.freeze(value)
  }

  // Each field holds a wrong kind of value somewhere. The marketplace 'constructor' is a name that
  // plain objects inherit, so a careless lookup would find a function there.
  it.each([
    undefined,
    { generalDetails: null, listings: null, externalListings: 'x', saleRecord: 'x', labels: null },
    {
      generalDetails: {
        price: 'abc',
        quantity: {},
        images: [null, { id: 'a', url: 7 }],
        categoryV2: { displayPath: 'x' },
      },
      saleRecord: { marketplace: 'constructor' },
      listings: {
        ebay: null,
        etsy: 'x',
        unknown: {
          status: 'sold',
          sales: 'x',
          overrides: 1,
          lastDateListed: 5,
          delistingAttemptMessages: [null],
        },
        depop: {
          status: { listed: true },
          sales: [null, { price_sold: 9, product_cost: '4', date_sold: {} }],
        },
      },
    },
  ])('reads %j without changing it, and remembers it while others are read', (damaged) => {
    const item = frozen(damaged) as StoredItem | undefined
    for (const selector of selectors) {
      const first = selector(item)
      // Reading another item in between shows that more than the latest result is remembered.
      selector({})
      // Identity matters, not equality: the legacy sale gets a random id whenever it is built, so
      // a second computation would give a different record.
      expect(selector(item)).toBe(first)
    }
  })
})

describe('the values that a marketplace receives', () => {
  // The eBay listing covers three cases at once: an undefined title, an empty sku, and a category
  // without the `extras` of the general one.
  const item: StoredItem = {
    generalDetails: {
      title: 'Coat',
      sku: 'C1',
      price: '9.99',
      categoryV2: { ...category('a'), extras: { x: 1 } },
    },
    listings: {
      ebay: { overrides: { title: undefined, sku: '', categoryV2: category('b') } },
      grailed: { overrides: { price: '12.50' } },
      depop: { overrides: { price: '8' } },
    },
  }

  it('are its own where it has any, its category whole', () => {
    expect(read.override.ebay(item)).toEqual({
      title: 'Coat',
      sku: '',
      price: '9.99',
      categoryV2: category('b'),
    })
    expect(read.override.depop(item)).toEqual({ price: '8' })
  })

  it('round the general price only', () => {
    // Poshmark has no listing here, so the general '9.99' shows through and is rounded.
    expect(read.override.poshmark(item).price).toBe('10')
    expect(read.override.grailed(item).price).toBe('12.50')
  })
})

it.each([
  [8, 'external'],
  [9, 'own'],
  [undefined, 'own'],
])('at version %s the Vinted listing is the %s one, and any other the external one', (version, expected) => {
  // The same two places exist in both sources, so the id that comes back tells which source won.
  const both = (listedID: string) => ({ vinted: { listedID }, depop: { listedID } })
  const all = itemAllListings({ version, listings: both('own'), externalListings: both('external') })
  expect([all.vinted?.listedID, all.depop?.listedID]).toEqual([expected, 'external'])
})

describe('sales', () => {
  it('come from listings, other places and the legacy record, by date', () => {
    // The legacy sale has no date and borrows 2000 from the Etsy listing, which puts it after 1000
    // and before 2024. Its quantity of 4 is replaced by 1, and the undated sale goes last.
    const sales = read.itemAllSales({
      saleRecord: { marketplace: 'etsy', quantity: 4 },
      listings: {
        ebay: { sales: [{ id: 'undated' }, { id: 'c', date_sold: '2024-05-01' }] },
        etsy: { dateSold: 2000 },
      },
      externalListings: { other: { sales: [{ id: 'a', date_sold: 1000 }] } },
    })
    expect(sales).toMatchObject([
      { id: 'a' },
      { source: 'saleRecord', date_sold: 2000, quantity: 1 },
      { id: 'c' },
      { id: 'undated' },
    ])
  })

  // First row: 10 - 4 = 6 gross, then 6 - 1.5 - 2 = 2.5 net. Second row: 0.125 rounds to 0.13
  // before the fee comes off, giving -0.87; an unrounded gross would have given -0.88.
  it.each([
    [
      { price_sold: 10, shipping_credit: null, product_cost: 4, marketplace_fees: 1.5, shipping_cost: 2 },
      6,
      2.5,
    ],
    [{ price_sold: 0, shipping_credit: 0.125, other_fees: 1 }, 0.13, -0.87],
    [{ price_sold: null, product_cost: 4 }, undefined, undefined],
  ])('of %j make %s gross and %s net', (sale, gross, net) => {
    expect([getGrossProfits(sale), saleProfit(sale)]).toEqual([gross, net])
  })

  it('warn once of each missing detail, in the order met', () => {
    // Has no quantity on purpose: the item's warnings must stay silent about it. The price of 0
    // counts as given.
    const whole = {
      marketplace: 'ebay',
      price_sold: 0,
      product_cost: 1,
      marketplace_fees: 1,
      shipping_cost: 1,
    }
    const sales = [
      { ...whole, price_sold: null },
      { ...whole, marketplace: '', price_sold: null },
    ]
    const item = (sold: boolean) => ({
      generalDetails: { brand: 'Acme' },
      listings: { ebay: { status: { sold }, sales } },
    })

    expect(read.itemBulletMessages(item(true))[0]?.bulletKeys).toEqual(
      ['price_sold', 'marketplace', 'category'].map((key) => `missing.saleDetails.${key}`),
    )
    expect(read.itemBulletMessages(item(false))).toEqual([])
    // A quantity of 0 counts as missing, unlike an amount of 0.
    expect(getMissingSaleDetails({ ...whole, quantity: 0 })).toEqual(['quantity'])
  })

  // The last two columns are the expected quantity and status. Grailed stays listed while the sale
  // elsewhere leaves stock (3 - 1), and is delisted once none is left. Selling 2 of 1 ends at 0,
  // not below.
  it.each([
    // listing, its quantity, stock, sold on, units, relist
    ['ebay', 5, 5, 'poshmark', 2, false, 3, 'listed'],
    ['depop', 2, 3, 'ebay', 3, false, 0, 'delisted'],
    ['mercari', 1, 3, 'mercari', 1, false, 0, 'sold'],
    ['mercari', 1, 3, 'mercari', 1, true, 1, 'listed'],
    ['grailed', 1, 3, 'mercari', 1, false, 1, 'listed'],
    ['grailed', 1, 1, 'mercari', 1, false, 0, 'delisted'],
    ['grailed', 1, 1, 'ebay', 2, false, 0, 'delisted'],
  ])(
    'leave %s (%d of %d) after a sale on %s of %d, relisting %s, at %d and %s',
    (marketplace, listingQuantity, currentQuantity, saleMarketplace, saleQuantity, shouldRelist, left, status) => {
      const sale = {
        marketplace,
        listingQuantity,
        currentQuantity,
        saleMarketplace,
        saleQuantity,
        shouldRelist,
      }
      // Computed first, because the new status is decided from the quantity that remains.
      const quantity = getNewSaleQuantity(sale)
      expect([quantity, getNewListingStatus({ ...sale, quantity })]).toEqual([left, status])
    },
  )
})

const oneSale = { listings: { ebay: { sales: [{ quantity: 1 }] } } }

// Without sales on a listing, a stock of '0' still leaves one unit, and a legacy sale takes it to
// 0. With such a sale the stock is believed as it stands.
it.each([
  ['3', {}, 3, true],
  ['0', {}, 1, false],
  ['1', { saleRecord: {} }, 0, true],
  ['1', oneSale, 1, true],
  ['0', oneSale, 0, false],
])('a stock of %j with %j leaves %d; several units at some time: %s', (quantity, sales, left, wasSeveral) => {
  const item = { generalDetails: { quantity }, ...sales }
  // The second rule comes from `quantities`, since the table's entry of the same name asks only
  // for a sale on a listing and would be false for a stock of '3' without sales.
  expect([read.itemQuantityLeft(item), quantities.isMultiQuantityItem(item)]).toEqual([left, wasSeveral])
})

// A recorded sale on a live listing counts as both active and sold, yet names no marketplace. The
// legacy sale's marketplace goes before that of a sold listing.
it.each<[StoredItem, string[], string?]>([
  [{ listings: { ebay: { status: { listed: true }, sales: [{}] } } }, ['active', 'sold'], undefined],
  [{ listings: { sellhound: { status: { listed: true } } } }, ['draft'], undefined],
  [{ saleRecord: { marketplace: 'etsy' }, listings: { ebay: { status: { sold: true } } } }, ['sold'], 'etsy'],
  [
    {
      listings: { mercari: { status: { shipped: true }, dateSold: 5 } },
      externalListings: { other: { status: { sold: true } } },
    },
    ['sold'],
    'mercari',
  ],
])('the inventory counts %j as %j, sold on %s', (item, status, soldOn) => {
  expect([read.itemInventoryStatus(item), read.itemMarketplaceSold(item)]).toEqual([status, soldOn])
})

it('dates an item by its listings, and its age by the listed ones only', () => {
  // The earliest date, 200, comes from a sale, and 'never' is skipped. The latest is 900, but Etsy
  // is delisted, so the age rests on eBay's 400.
  const item: StoredItem = {
    dateCreated: 100,
    listings: {
      ebay: {
        status: { listed: true },
        dateListed: 300,
        lastDateListed: [],
        lastStatusDate: { listed: 400 },
      },
      etsy: {
        status: { delisted: true },
        dateListed: 'never',
        lastDateListed: [500, 900],
        sales: [{ date_listed: 200 }],
      },
    },
  }
  expect(read.itemFirstDateListed(item)).toEqual(new Date(200))
  expect(read.itemLastDateListed(item)).toEqual(new Date(900))
  expect(read.itemDateForStaleCalculation(item)).toBe(400)
  expect(read.itemDateForStaleCalculation({ dateCreated: 100 })).toBe(100)
  expect(read.itemLastListedDate({})).toBeNull()
})

it('summarises listings and their accounts for the search', () => {
  const marketplaceAccount = { id: 'u1' }
  // Amazon has an account but is left out of the accounts, and so is Etsy, whose account has no
  // id.
  const item: StoredItem = {
    listings: {
      shopify: { marketplaceAccount, status: { listed: false } },
      amazon: { marketplaceAccount },
      etsy: { marketplaceAccount: { email: 'a@b.co' } },
      ebay: {
        marketplaceID: 'ebay',
        marketplaceAccount,
        status: { listed: false, sold: true },
        overrides: { quantity: '0', categoryV2: category('Boots') },
        sales: [{ marketplace: 'other', price_sold: 10, marketplace_fees: 1 }],
      },
    },
  }
  expect(read.itemListingAccounts(item).map(({ marketplace }) => marketplace)).toEqual(['ebay', 'shopify'])
  // The eBay sale lacks product cost, shipping cost and quantity, hence the flag, though its
  // profit is still worked out as 10 - 1 = 9.
  expect(read.itemListingsMeta(item)).toMatchObject({
    shopify: { status: 'draft', quantity: undefined, sales: [], category: '' },
    ebay: {
      status: 'sold',
      quantity: 0,
      category: 'Women~>~Boots',
      sales: [{ marketplace: 'ebay', net_profits: 9, source: 'listingSale', is_missing_sale_details: true }],
    },
  })
})
