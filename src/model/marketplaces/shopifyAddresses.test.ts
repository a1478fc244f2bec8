import { SHOPIFY } from './constants/shopify'
import { shopifyAddresses } from './shopifyAddresses'

const shopify = shopifyAddresses({ admin: 'https://admin.shop.example', shops: 'https://stores.example' })

test.each([
  ['https://admin.shop.example/store/attic', 'https://admin.shop.example/api/shopify/attic'],
  ['HTTP://ADMIN.SHOP.EXAMPLE/STORE/attic/', 'https://admin.shop.example/api/shopify/attic'],
  ['http://attic.stores.example/admin/', 'https://attic.stores.example/admin'],
])('%s is stored in the new form, as https', (address, apiBase) => {
  expect(shopify.isValidUrlConnection(address)).toBe(true)
  expect(shopify.getAdminConnectionURL(address)).toBe('https://admin.shop.example/store/attic/')
  expect(shopify.createListingUrl(address, '12')).toBe('https://admin.shop.example/store/attic/products/12')
  expect(shopify.getApiBaseURL(address)).toBe(apiBase)
})

test.each([
  'https://admin.shop.example/store/attic/products',
  'https://admin.shop.example/store/attic?page=2',
  'https://admin.shop.example/store/..',
  'https://admin.shop.example/store/%2e%2e',
  'https://admin-shop.example/store/attic',
  'https://admin.shop.example:8443/store/attic',
  'https://10/x?.stores.example/admin',
  'https://10\\.stores.example/admin',
  'https://10#.stores.example/admin',
  'https://me:secret@attic.stores.example/admin',
  'https://attic.stores.example.evil.example/admin',
])('%s names no store, and leads no request to another host', (address) => {
  expect(shopify.isValidUrlConnection(address)).toBe(false)
  expect(shopify.extractShopId(address)).toBe('')
  expect(new URL(shopify.getApiBaseURL(address)).host).toBe('admin.shop.example')
})

test('local hosts keep their scheme and their port', () => {
  const local = shopifyAddresses({
    admin: 'http://admin.localhost:9106',
    shops: 'http://shops.localhost:9106',
  })

  expect(local.getAdminConnectionURL('http://attic.shops.localhost:9106/admin')).toBe(
    'http://admin.localhost:9106/store/attic/',
  )
  expect(local.getApiBaseURL('http://attic.shops.localhost:9106/admin')).toBe(
    'http://attic.shops.localhost:9106/admin',
  )
  expect(local.isValidUrlConnection('http://admin.localhost:9107/store/attic')).toBe(false)
})

test('missing parts give the empty text', () => {
  expect(shopify.getAdminConnectionURL('')).toBe('')
  expect(['gid://shopify/Product/12', '12'].map(SHOPIFY.extractItemId)).toEqual(['12', ''])
})
