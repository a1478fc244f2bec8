/*
 * Loads old, partial and damaged item records and compares the result with what the app expects to
 * work with. Every load goes through `load`, which builds an offline context and lets a test
 * replace its look-ups, flags or defaults; `loadListing` wraps a single listing in an item first.
 * Many expectations use `toMatchObject`, which ignores extra fields of an object, so where a value
 * must be gone the tests check that separately.
 */
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { StoredItem } from '#/model/item/Item'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import { itemMarketplaceSold } from '#/model/selectors/statuses'
import { shippingCarriers } from '#/model/shipping/shippingCarriers'
import { afterLoad } from './afterLoad'
import { foldedExternalListings } from './ladder/versionLadder'
import { offlineContext } from './offlineContext.testing'

type Changes = Parameters<typeof offlineContext>[0]

/** Takes any record: old and damaged documents are what the types do not allow. */
const load = (stored: object, changes?: Changes) => afterLoad(offlineContext(changes))(stored as StoredItem)

/**
 * Version 10 is the one that the ladder ends at, so no rung is climbed and the result shows the
 * other repairs alone.
 */
async function loadListing(marketplace: (typeof MARKETPLACES)[number], listing: object, changes?: Changes) {
  return (await load({ version: 10, listings: { [marketplace]: listing } }, changes)).listings[marketplace]
}

const category = (id: string, displayPath = ['Any']) => ({ id, path: [id], displayName: 'Any', displayPath })
/**
 * The keys of category specifics begin with the category's ID, as in `7_upc`, so tests have to use
 * the same ID in both places.
 */
const inCategory = (id: string, categorySpecifics: object) => ({
  overrides: { categoryV2: category(id) },
  categorySpecifics,
})
/**
 * A function rather than a ready promise: the rejection arises only once a look-up is called, so
 * none is left unhandled.
 */
const refuse = () => Promise.reject(new Error('offline'))

describe('any item', () => {
  it('leaves the stored document as it is, and shares no list between its forms', async () => {
    // Without a version, the item goes up the whole ladder, which also moves the external listing.
    // That gives every step a chance to touch the stored record.
    const stored = {
      generalDetails: { tags: ['wool'], images: [{ id: 'a' }] },
      externalListings: { vinted: { sales: [{ id: 's1' }] } },
    }
    // Kept as text, because a second reference to the same object would change along with it.
    const before = JSON.stringify(stored)
    const { generalDetails, listings } = await load(stored)

    // Editing the loaded item shows up sharing: if Etsy or Depop held the same list as the general
    // details, `coat` would appear there too.
    generalDetails.tags.push('coat')
    // The image is edited on eBay and checked on Depop, and the stored record must not show it
    // either.
    Object.assign(listings.ebay.overrides.images?.[0] ?? {}, { id: 'edited' })

    expect(JSON.stringify(stored)).toBe(before)
    expect(listings.etsy.marketplaceSpecifics.tags).toEqual(['wool'])
    expect(listings.depop.overrides).toMatchObject({ tags: ['wool'], images: [{ id: 'a' }] })
  })

  it('keeps the timestamps of the database usable', async () => {
    // A class instance loses its prototype when it is copied as plain data, and `toDate` with it.
    // `toBeInstanceOf` notices that.
    class Timestamp {
      toDate() {
        return new Date(5)
      }
    }
    const external = { vinted: { dateSold: new Timestamp() } }
    const item = await load({ dateCreated: new Timestamp(), externalListings: external })
    expect(item.dateCreated).toBeInstanceOf(Timestamp)
    // This date has also been moved from the external listings into the listings.
    expect(item.listings.vinted.dateSold).toBeInstanceOf(Timestamp)
  })

  // Loading has to be repeatable, since a loaded item can be stored and loaded again. A step that
  // added to its own earlier result would make the second item differ.
  it('finds nothing more to repair in an item that it has repaired', async () => {
    const once = await load({ generalDetails: { title: 'Coat', price: '12.50', images: [{ id: 'a' }] } })
    expect(await load(once)).toEqual(once)
  })

  // In order: nothing at all, null in place of objects, wrong types within the listings, and wrong
  // types in a record without a version, which must get through the ladder as well.
  it.each([
    {},
    { version: 10, generalDetails: null, listings: null },
    {
      version: 10,
      listings: { ebay: null, etsy: 'x', depop: { overrides: 3, status: 'listed' }, other: null },
    },
    {
      generalDetails: { images: 'x' },
      listings: { ebay: 7 },
      externalListings: { vinted: { sales: [null] }, shopify: null },
    },
  ])('completes the damaged document %j', async (stored) => {
    const { generalDetails, listings } = await load(stored)
    expect(generalDetails).toMatchObject({ title: '', quantity: '1' })
    // Goes through all marketplaces and not just the damaged ones, so a listing that was absent
    // must have been created. Depop's status, stored as the text `listed`, has to come out as not
    // listed.
    for (const marketplace of MARKETPLACES) {
      expect(listings[marketplace]).toMatchObject({
        type: 'listing',
        status: { notListed: true },
        overrides: { quantity: '1' },
        marketplaceSpecifics: {},
        categorySpecifics: {},
      })
    }
  })

  it('opens although every look-up fails, with the values that were to be repaired untouched', async () => {
    // The values are of the kinds that the look-ups replace when they answer: a placeholder for a
    // store category, a grade, a numbered brand and a numbered category.
    const ebay = inCategory('183454', { '183454_Grade': '9', '183454_StoreCategoryName': 'placeholder:1' })
    const depop = { overrides: { brand: '12', categoryV2: category('34') } }
    const item = await load(
      { version: 10, listings: { ebay, depop } },
      {
        user: { getDepopCountryInfo: refuse, getEbayConnection: refuse },
        searchBrand: refuse,
        getNewCategory: refuse,
        getCategorySpecifics: refuse,
      },
    )
    // The input serves as the expectation, so a value that was emptied or half replaced would
    // fail.
    expect(item.listings).toMatchObject({ ebay, depop })
  })
})

describe('the version ladder', () => {
  it('fills the listings of the oldest items from the general details', async () => {
    // Having no version puts the item on the lowest rung. The eBay listing has values of its own,
    // to show which of them win over the general ones.
    const { version, listings } = await load({
      generalDetails: {
        title: 'Coat',
        price: '20',
        condition: 't_preowned',
        weight: { pounds: '2', ounces: '8' },
      },
      listings: {
        ebay: {
          listedID: 123,
          overrides: {
            price: '12.50',
            title: 'Own',
            condition: 't_new',
            weight: { pounds: '0', ounces: '3' },
          },
          marketplaceSpecifics: { pricingFormatDetails: { fixedPrice: { buyItNowPrice: '10' } } },
        },
        kidizen: { overrides: { condition: '1' } },
        unknown: {},
      },
    })

    expect(version).toBe(10)
    // An exact match of the keys: missing marketplaces are added and `unknown` is dropped.
    expect(Object.keys(listings).sort()).toEqual([...MARKETPLACES].sort())
    // The price has moved to the auction's `buyItNowPrice`, as `12.5`. The fixed price already had
    // its own `10` and keeps it.
    expect(listings.ebay.overrides).not.toHaveProperty('price')
    // Weight is filled part by part: eBay's `0` pounds gives way to the general `2`, while its own
    // `3` ounces stay. Shopify gets one number, 2 + 8 / 16 = 2.5 pounds, written with four
    // decimals.
    expect(listings).toMatchObject({
      ebay: {
        listedID: '123',
        overrides: { title: 'Own', condition: '3000', weight: { pounds: '2', ounces: '3' } },
        marketplaceSpecifics: {
          pricingFormatDetails: { fixedPrice: { buyItNowPrice: '10' }, auction: { buyItNowPrice: '12.5' } },
        },
      },
      kidizen: { overrides: { title: 'Coat', price: '20', condition: '1' } },
      shopify: { marketplaceSpecifics: { shipping: { weight: '2.5000' } } },
    })
  })

  it('climbs only the rungs above the stored version', async () => {
    // From version 9, Whatnot is still to be moved into the listings and Vinted is not. Vinted's
    // external entry is there to prove that the lower rungs are left out.
    const stored = {
      version: 9,
      generalDetails: { title: 'Coat' },
      externalListings: { whatnot: { listedID: 'w1' }, vinted: { listedID: 'v1' } },
    }
    const { listings, externalListings } = await load(stored)

    expect(listings.whatnot).toMatchObject({ listedID: 'w1', overrides: { title: 'Coat' } })
    // An earlier rung would have copied the title here, as happened for Whatnot.
    expect(listings.vinted.overrides.title).toBeUndefined()
    expect(externalListings).toEqual({ vinted: { listedID: 'v1' } })
    expect(foldedExternalListings(stored)).toEqual(['whatnot'])
  })

  it('keeps every sale, and the status, of a listing that it moves', async () => {
    // The marketplace appears under two names, and the sale `a` is stored twice, once with a price
    // and once without.
    const item = await load({
      version: 7,
      saleRecord: { marketplace: 'vestiaire-collective' },
      listings: { vestiaire: { status: { notListed: true }, sales: [{ id: 'own' }, { id: 'a' }] } },
      externalListings: {
        'vestiaire-collective': { status: { sold: true }, sales: [{ id: 'a', price_sold: 5 }] },
        vestiaire: { sales: [{ id: 'b' }] },
      },
    })

    expect(item.externalListings).toEqual({})
    // The sale record still had the old name, and has to be read under the new one.
    expect(itemMarketplaceSold(item)).toBe('vestiaire')
    expect(item.listings.vestiaire.status).toEqual({ sold: true })
    // Four stored sales become three. The external ones come first, so the `a` with its price is
    // kept and the bare duplicate is dropped; each sale is marked with the new name.
    expect(item.listings.vestiaire.sales).toEqual([
      { id: 'a', price_sold: 5, marketplace: 'vestiaire' },
      { id: 'b', marketplace: 'vestiaire' },
      { id: 'own', marketplace: 'vestiaire' },
    ])
  })
})

describe("the seller's defaults", () => {
  const withDefaults = (defaults: Record<string, unknown>) => ({
    user: { marketplaceDefaults: async () => defaults },
  })

  it('fill a new item', async () => {
    const { generalDetails, listings } = await load(
      getInitFormValues(),
      withDefaults({
        general: { shippingLocation: '90210' },
        ebay: { shippingMethod: 'Freight', allowBestOffer: true, acceptOffersOfAtLeast: '5' },
        grailed: { shipping: { us: { amount: 1, enabled: false }, ca: { amount: 9, enabled: true } } },
        depop: {
          shippingMethods: { payer: 'buyer', parcelSizeId: 'small' },
          listings: { depop: { marketplaceSpecifics: { shippingMethod: 'USPS' } } },
        },
        mercari: { payerId: 2 },
        shopify: { location: 'L1', marketplaceSpecifics: { chargeTaxes: true } },
        etsy: { whoMade: 'i_did' },
        poshmark: {
          listings: { poshmark: { categorySpecifics: { size: 'M' }, overrides: { brand: 'Acme' } } },
        },
        facebook: { marketplaceSpecifics: { hideFromFriends: true } },
      }),
    )

    // The one general location also reaches eBay, Mercari and Depop, as the expectations below
    // show.
    expect(generalDetails.zipCode).toBe('90210')
    // This default must not end up as a stray field on the listing itself.
    expect(listings.ebay).not.toHaveProperty('acceptOffersOfAtLeast')
    // The size in Poshmark's defaults is not taken over, although the brand stored beside it is.
    expect(listings.poshmark.categorySpecifics).toEqual({})
    expect(listings.poshmark.overrides.brand).toBe('Acme')
    const specifics = Object.fromEntries(MARKETPLACES.map((id) => [id, listings[id].marketplaceSpecifics]))
    // Some defaults change shape on the way. One `allowBestOffer` goes to both pricing formats,
    // Depop's single shipping method becomes a list that includes its provider, and Shopify's
    // location becomes an object. On Grailed, the disabled `us` entry with amount 1 comes out
    // enabled with 30, while `ca` keeps its 9.
    expect(specifics).toMatchObject({
      ebay: {
        shipping: { location: '90210', method: 'Freight' },
        pricingFormatDetails: { auction: { allowBestOffer: true }, fixedPrice: { allowBestOffer: true } },
      },
      grailed: { shipping: { us: { amount: 30, enabled: true }, ca: { amount: 9, enabled: true } } },
      depop: {
        location: { zipCode: '90210' },
        shippingMethods: [{ payer: 'buyer', parcelSizeId: 'small', shippingProviderId: 'USPS' }],
      },
      mercari: { shipping: { location: '90210', payerId: 2 } },
      shopify: { location: { id: 'L1' }, chargeTaxes: true },
      etsy: { whoMade: 'i_did' },
      facebook: { hideFromFriends: true },
    })
  })

  it('never replace what the seller chose for the item', async () => {
    // Each value has a default that competes with it: cost `5.00` against `9`, location `10001`
    // against `90210`, and `chosen` against `L1`.
    const listings = {
      ebay: { marketplaceSpecifics: { shipping: { cost: '5.00', location: '10001' } } },
      shopify: { marketplaceSpecifics: { location: 'chosen' } },
    }
    const defaults = {
      general: { shippingLocation: '90210' },
      ebay: { shippingCost: '9' },
      shopify: { location: 'L1' },
    }
    expect((await load({ version: 10, listings }, withDefaults(defaults))).listings).toMatchObject(listings)
  })
})

describe('stock', () => {
  // Has no quantity, so the numbers expected for it have to come from the status.
  const soldOnEbay = { ebay: { marketplaceID: 'ebay', type: 'listing', status: { sold: true } } }

  // Each row has a name, the stored fields and the quantities expected. A legacy sale brings all
  // four to 0. With a sold listing alone, Etsy still reads 1. With five units, eBay keeps its 5,
  // but Mercari is brought down to 1 although 5 was stored for it.
  it.each([
    [
      'a legacy sale',
      { saleRecord: { marketplace: 'ebay' }, listings: { ebay: { overrides: { quantity: '1' } }, etsy: {} } },
      { general: '0', ebay: '0', etsy: '0', mercari: '0' },
    ],
    ['a sold listing', { listings: soldOnEbay }, { general: '0', ebay: '0', etsy: '1', mercari: '0' }],
    [
      'several units',
      {
        generalDetails: { quantity: '5' },
        listings: { ebay: { overrides: { quantity: '5' } }, mercari: { overrides: { quantity: '5' } } },
      },
      { general: '5', ebay: '5', etsy: '1', mercari: '1' },
    ],
  ])('is derived for an item with %s', async (_, stored, expected) => {
    const { generalDetails, listings } = await load({ version: 10, ...stored })
    expect({
      general: generalDetails.quantity,
      ebay: listings.ebay.overrides.quantity,
      etsy: listings.etsy.overrides.quantity,
      mercari: listings.mercari.overrides.quantity,
    }).toEqual(expected)
  })

  // The same item is loaded twice, and only the flag differs. The second load relies on the
  // offline context's own setting for it.
  it('gives a sold item a sale record only where items have one unit', async () => {
    const stored = { version: 10, listings: soldOnEbay }
    const singleUnits = { flags: { isMultiQuantityItemsEnabled: () => false } }
    expect((await load(stored, singleUnits)).saleRecord).toEqual({ marketplace: 'ebay' })
    expect((await load(stored)).saleRecord).toBeUndefined()
  })
})

describe('a listing', () => {
  // Taken from the real list of carriers, so that no ID has to be written into the table.
  const renumbered = shippingCarriers.find(({ legacyIds }) => legacyIds.length > 0)

  // Each row gives a marketplace, the stored listing and the part of the result that matters. A
  // price of 12.5 is rounded up to 13 on Poshmark and left alone on Mercari. On eBay the UPC moves
  // to `7_upc`, but stays where it is without a category to name the key after, and condition
  // `6000` in the overrides beats `1000` in the specifics. On Tradesy the size `9` takes over the
  // main field and `US` moves to the scale. On Whatnot the price moves into the pricing details.
  it.each([
    ['poshmark', { overrides: { price: '12.5' } }, { overrides: { price: '13' } }],
    ['mercari', { overrides: { price: '12.5' } }, { overrides: { price: '12.5' } }],
    [
      'poshmark',
      { listedID: 'p1', listingURL: 'https://mercari.test/m1' },
      { listingURL: POSHMARK.createListingUrl('p1') },
    ],
    [
      'mercari',
      { marketplaceSpecifics: { shipping: { carrierId: String(renumbered?.legacyIds[0]) } } },
      { marketplaceSpecifics: { shipping: { carrierId: String(renumbered?.id) } } },
    ],
    [
      'depop',
      {
        marketplaceSpecifics: {
          shippingMethods: [{ shippingProviderId: 'MY_HERMES' }],
          style: [{ value: 'goth' }, 'gone', 'retro'],
        },
      },
      {
        marketplaceSpecifics: { priceCurrency: 'USD', shippingMethod: 'MY_HERMES', style: ['goth', 'retro'] },
      },
    ],
    [
      'depop',
      inCategory('tops', { tops_quantity: '3', tops_occasion: ['party', 'work', 'prom'] }),
      {
        overrides: { quantity: '3' },
        categorySpecifics: { tops_occasion: ['work'] },
        marketplaceSpecifics: { shippingMethod: 'own' },
      },
    ],
    [
      'ebay',
      {
        overrides: { categoryV2: category('7'), condition: '3000' },
        marketplaceSpecifics: { upc: '', upcNA: true },
      },
      { categorySpecifics: { '7_upc': 'Does Not Apply', '7_condition': '3000' } },
    ],
    [
      'ebay',
      {
        overrides: { categoryV2: category('7'), condition: '6000' },
        categorySpecifics: { '7_condition': '1000' },
      },
      { categorySpecifics: { '7_condition': '6000' } },
    ],
    [
      'ebay',
      { overrides: { categoryV2: category('7') }, marketplaceSpecifics: { upc: '0123' } },
      { categorySpecifics: { '7_upc': '0123' }, marketplaceSpecifics: { upc: '' } },
    ],
    ['ebay', { marketplaceSpecifics: { upc: '0123' } }, { marketplaceSpecifics: { upc: '0123' } }],
    [
      'tradesy',
      inCategory('1', { '1_size-by-country': 'US', '1_size-shoes-us': '9' }),
      { categorySpecifics: { '1_size-by-country': '9', '1_size-by-country_scale': 'US' } },
    ],
    [
      'whatnot',
      { overrides: { price: '25' }, marketplaceSpecifics: { salesFormat: 'auction' } },
      {
        overrides: { price: '' },
        marketplaceSpecifics: { pricing: { format: 'buyItNow', details: { buyItNow: { price: '25' } } } },
      },
    ],
    ['whatnot', inCategory('9', { '9_condition': 'new' }), { overrides: { condition: 'new' } }],
    [
      'mercari',
      {
        listingAttemptMessages: [null, { message: { text: 'Refused' } }, { message: 'Refused' }],
        delistingAttemptMessages: [{ type: 'error' }],
      },
      { listingAttemptMessages: [{ message: 'Refused' }], delistingAttemptMessages: [] },
    ],
  ] as const)('on %s is repaired from %j', async (marketplace, stored, expected) => {
    // Lists are compared by length too. In the last row, null is dropped, the nested text is
    // unwrapped and the two equal messages become one; the delisting message without a text
    // disappears.
    expect(await loadListing(marketplace, stored)).toMatchObject(expected)
  })

  it('takes lost values, but no second status, from the copy nested in it', async () => {
    // The copy disagrees with the outer listing on each field, so the result shows where every
    // value came from.
    const nested = { status: { listed: true }, overrides: { title: 'Nested', sku: 'old' } }
    const listing = await loadListing('ebay', {
      status: { notListed: false, delisted: true },
      overrides: { title: '', sku: 'own' },
      listings: { ebay: nested },
    })
    expect(listing).not.toHaveProperty('listings')
    // An exact match: the false flag is gone, and `listed` has not been added from the copy, which
    // would have given the listing two statuses.
    expect(listing.status).toEqual({ delisted: true })
    // The empty title counts as lost and is filled in. The SKU has a value and stays.
    expect(listing.overrides).toMatchObject({ title: 'Nested', sku: 'own' })
  })

  // In the US, 2.5 pounds give 2 pounds and 0.5 × 16 = 8 ounces, and 500 grams are about 1.102
  // pounds, so 1 pound and 1.64 ounces. Ounces lose their fraction: 10.7 becomes 10. In the UK the
  // same two fields hold kilograms and grams, so 1500 grams become 1 and 500, and 16 ounces become
  // 454 grams.
  it.each([
    ['US', 2.5, 'POUND', '2', '8'],
    ['US', 10.7, 'OUNCE', '0', '10'],
    ['US', '500', 'GRAM', '1', '1.64'],
    ['US', 0, 'GRAM', '', '0'],
    ['UK', 1500, 'GRAM', '1', '500'],
    ['UK', 16, 'OUNCE', '0', '454'],
  ])(
    'on Whatnot in the %s turns %s %s into %j and %j',
    async (country, weight, weightUnit, pounds, ounces) => {
      const stored = { marketplaceSpecifics: { weight, weightUnit } }
      const listing = await loadListing('whatnot', stored, { user: { getCountryCode: () => country } })
      expect(listing.overrides.weight).toEqual({ pounds, ounces })
      // The old weight and its unit have to be gone, or the next load would convert them again.
      expect(listing.marketplaceSpecifics).toEqual({})
    },
  )

  it("on Depop has its numbered brand and category replaced, and takes the account's currency", async () => {
    const { overrides, categorySpecifics, marketplaceSpecifics } = await loadListing(
      'depop',
      {
        overrides: { brand: '12', categoryV2: category('34', ['Womenswear', 'Tops']) },
        categorySpecifics: { '34_size': 'M', '56_size': 'L' },
      },
      {
        user: { getDepopCountryInfo: async () => ({ currencyCode: 'GBP' }) },
        // Answers to `12` alone, which proves that the stored number is what is searched for.
        searchBrand: async ({ search }) => (search === '12' ? [{ value: 'acme' }] : []),
        // The text is built from the display path, with `Womenswear` shortened to `Women` and the
        // parts joined by a space. Any other wording finds nothing, and the category would stay as
        // it was.
        getNewCategory: async ({ text }) => (text === 'Women Tops' ? category('tops') : undefined),
      },
    )
    expect(overrides).toMatchObject({ brand: 'acme', categoryV2: { id: 'tops' } })
    // The size follows its category from `34` to `tops`. The one under `56` belongs to another
    // category and is dropped.
    expect(categorySpecifics).toEqual({ tops_size: 'M' })
    expect(marketplaceSpecifics).toMatchObject({ priceCurrency: 'GBP' })
  })

  it('on eBay gets the names of its store categories and the identifiers of its card grading', async () => {
    // The stored grade is the `display` text and the expected one is the `id`. The key `a` plays
    // no part in the result.
    const options = { a: { id: '275021', display: '9.5' } }
    const { categorySpecifics } = await loadListing(
      'ebay',
      inCategory('183454', {
        '183454_StoreCategoryName': 'placeholder:123',
        '183454_StoreCategory2Name': 'placeholder:9',
        '183454_Grade': '9.5',
        '183454_Card Condition': 'Unheard of',
      }),
      {
        user: {
          // The store gives its ID as a number, while the listing holds it as text after the
          // colon, so the two must match across types. ID 9 is not in the store, and its
          // placeholder stays.
          getEbayConnection: async () => ({
            extras: { Store: { Categories: [{ id: 123, name: 'Cards' }] } },
          }),
        },
        // Describes the grade only. `Card Condition` has no options to be matched with, so its
        // text has to come through unchanged.
        getCategorySpecifics: async () => ({
          Grade: { id: 'Grade', display: 'Grade', rules: { fieldOptions: {} }, options },
        }),
      },
    )
    expect(categorySpecifics).toMatchObject({
      '183454_StoreCategoryName': 'Cards:123',
      '183454_StoreCategory2Name': 'placeholder:9',
      '183454_Grade': '275021',
      '183454_Card Condition': 'Unheard of',
    })
  })
})
