/*
 * Exercises the address patterns through `getListingIDFromUrl`, with invented origins in place of
 * the configured ones. Each row holds a marketplace, a country, an address and the expected
 * identifier, where "" means that the address must be refused. The rows cover slugs, titles with
 * digits, trailing slashes, queries, subdomains and wrong hosts.
 */
import { getListingIDFromUrl } from './getListingIDFromUrl'

// The patterns are built from the origins as their module loads, so the mock must be in place
// before the import; Jest lifts this call above it.
jest.mock('#/core/settings/marketplaceOrigins', () => {
  const actual = jest.requireActual('#/core/settings/marketplaceOrigins')
  const origins = actual.MARKETPLACE_SITES.map((site: string) => [site, `https://www.${site}.example`])
  // Without `www`, because a shop's name goes in front of this host, as in `ann.shops.example`.
  const shops = { 'shopify-shops': 'https://shops.example' }
  return { ...actual, marketplaceOrigins: { ...Object.fromEntries(origins), ...shops } }
})

// In `/itm/1990s-coat/123` the first eBay pattern meets 1990 but refuses it, since a slash and a
// digit follow the rest of that segment; the second pattern then finds 123. The `wwwxebay` row
// shows that a dot in the host matches only a dot.
it.each([
  ['ebay', 'US', 'https://www.ebay.example/itm/123?x=1', '123'],
  ['ebay', 'US', 'https://www.ebay.example/itm/wool-coat/123?x=1', '123'],
  ['ebay', 'US', 'https://www.ebay.example/itm/1990s-coat/123', '123'],
  ['ebay', 'UK', 'https://www.ebay.example/itm/123', ''],
  ['ebay', 'ES', 'https://www.ebay.example/itm/123', ''],
  ['ebay', 'US', 'https://wwwxebay.example/itm/123', ''],
  ['poshmark', 'US', 'https://www.poshmark.example/listing/Wool-coat-65ab?ref=a-b', '65ab'],
  ['poshmark', 'US', 'https://www.poshmark.example/listing/65ab', '65ab'],
  ['poshmark', 'US', 'https://www.poshmark.example/listing/Old-Levi%27s-501-65ab', '65ab'],
  ['poshmark', 'US', 'javascript:alert(1)//https://www.poshmark.example/listing/65ab', ''],
  ['etsy', 'UK', 'https://www.etsy.example/uk/listing/77/coat', '77'],
  ['mercari', 'US', 'https://www.mercari.example/us/item/m42/', 'm42'],
  ['depop', 'UK', 'https://www.depop.example/products/ann-wool-coat/', 'ann-wool-coat'],
  ['depop', 'US', 'https://www.depop.example/products//', ''],
  ['facebook', 'US', 'https://m.facebook.example/marketplace/item/9/', '9'],
  ['kidizen', 'US', 'https://shop.kidizen.example//items/red-hat-5', 'red-hat-5'],
  ['shopify', 'US', 'https://ann.shops.example/admin/products/8', '8'],
  ['shopify', 'US', 'https://ann.example/products/wool-coat', 'wool-coat'],
  ['shopify', 'US', 'https://www.shopify-admin.example/store/ann/products/8', '8'],
  ['vestiaire', 'US', 'https://us.vestiaire.example/women/coats/acme/red-wool-31.shtml', '31'],
  ['vinted', 'UK', 'https://www.vinted-uk.example/items/5-coat?ref=1', '5'],
  ['vinted', 'UK', 'http://www.vinted-uk.example/items/5-coat', ''],
  ['whatnot', 'UK', 'https://www.whatnot.example/listing/TGlz', 'TGlz'],
  ['sellhound', 'US', 'https://www.sellhound.example/1', ''],
])('%s, %s: %s gives "%s"', (marketplace, country, address, id) => {
  // The table puts the country before the address; the function takes them the other way round.
  expect(getListingIDFromUrl(marketplace, address, country)).toBe(id)
})
