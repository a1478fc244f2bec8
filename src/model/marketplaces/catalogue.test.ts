/*
 * Pins down what the marketplace tables and helpers return for fixed inputs: order, beta flags,
 * limits, addresses, sync type and tags. The tests share no state and can run in any order.
 */
import { FEATURES_FLAGS } from '#/core/flags/featureFlags'
import { getBetaMarketplaceFlag } from './betaMarketplaces'
import { KIDIZEN } from './constants/kidizen'
import { getVintedUrls } from './constants/vinted'
import { getSyncType } from './importerSync'
import { MAX_NUMBER_OF_IMAGES } from './limits'
import { getSendOfferMarketplaces, sortMarketplaces } from './marketplacesByCountry'
import { tagsByMarketplace } from './tagsByMarketplace'

test.each([
  ['US', ['kidizen', 'sellhound', 'ebay', 'vinted']],
  ['DE', ['vinted', 'kidizen', 'ebay', 'sellhound']],
])('the display order in %s puts unranked marketplaces first, as they came', (country, sorted) => {
  // No country ranks all four: in the US only eBay and Vinted move back, and for DE the input
  // order stays. This relies on `sort` being stable.
  expect(['vinted', 'kidizen', 'ebay', 'sellhound'].sort(sortMarketplaces(country))).toEqual(sorted)
})

test('a seller without a country sends offers as in the US', () => {
  expect(getSendOfferMarketplaces({ countryCode: '' })).toContain('poshmark')
  expect(getSendOfferMarketplaces({ countryCode: 'IT' })).toEqual(['ebay', 'depop'])
})

test('a marketplace is in beta country by country', () => {
  expect(['US', 'UK', 'DE'].map((country) => getBetaMarketplaceFlag('vinted', country))).toEqual([
    FEATURES_FLAGS.VINTED_INTEGRATION_US,
    undefined,
    undefined,
  ])
})

test('the general form takes as many photos as any marketplace', () => {
  expect(MAX_NUMBER_OF_IMAGES).toMatchObject({ general: 25, sellhound: 0, shopify: 16 })
})

test('a Kidizen listing has one address, given its slug or its path', () => {
  expect(KIDIZEN.createListingUrl('items/red-coat')).toBe(KIDIZEN.createListingUrl('red-coat'))
})

test('Vinted has no addresses for a country without a site', () => {
  expect(() => getVintedUrls('IT')).toThrow('"IT"')
})

test.each([
  ['auto', undefined, 'cursor'],
  ['auto', 4, 'cursor'],
  ['auto', 8, 'clear'],
  ['user', undefined, 'clear'],
  ['user', 1, 'cursor'],
  ['user', 4, 'clear'],
] as const)('a sync by %s, %s days after the last, is "%s"', (trigger, days, type) => {
  // `days &&` passes undefined on, which stands for no earlier sync. Four days is the telling
  // case: it clears for a user, but not for an automatic sync.
  expect(getSyncType(trigger, days && Date.now() - days * 86_400_000)).toBe(type)
})

test.each([
  ['poshmark', ['a', 'b', 'c']],
  ['ebay', ['a', 'b', 'c', 'd']],
  ['amazon', ['a', 'b', 'c', 'd']],
])('%s gets the tags %j', (marketplace, tags) => {
  // The repeated "a" must go before the list is cut: cutting to three first would leave Poshmark
  // only "a" and "b".
  expect(tagsByMarketplace(marketplace, 'a, b, a, c, d')).toEqual(tags)
})
