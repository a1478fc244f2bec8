import { fakeContext } from '#/marketplaces/handler/fakeContext.testing'
import { marketplaceHandlerRegistry } from './marketplaceHandlerRegistry'
import { Shopify } from './shopify/Shopify'

const { context } = fakeContext()

it.each([
  ['poshmark', 'jwt=a=b; _csrf=1; other=2', 'jwt=a=b; _csrf=1; other=2'],
  ['poshmark', 'jwt=a', undefined],
  ['mercari', '_mwus=1; _mwus.sig=', undefined],
  ['facebook', 'c_user=1; XS=2; locale=en', 'c_user=1; XS=2'],
  ['depop', 'theme=dark; access_token=1', 'access_token=1'],
  ['shopify', '_shopify_y=1; _shopify_s=2; _identity_session=3', '_shopify_y=1; _shopify_s=2'],
  ['shopify', '_shopify_y=1; _secure_admin_session_id=2', undefined],
  [
    'vestiaire',
    'EZBO_SESSION_vdclive=1; vc_uid=2; vc_sunco=3; vc_botmind=4; vc_country=US',
    'EZBO_SESSION_vdclive=1; vc_uid=2; vc_sunco=3; vc_botmind=4',
  ],
] as const)('%s keeps of "%s": %s', (marketplace, cookies, kept) => {
  const handler = marketplaceHandlerRegistry[marketplace](context)
  expect(handler.type === 'non-api' && handler.validateCookies(cookies)).toBe(kept)
})

it("gives Shopify the addresses of the seller's store, and none to the next seller", () => {
  const adminStoreUrl = 'https://admin.shop.example/store/ann/'
  const handler = Shopify({ ...context, settings: { shopify: { adminStoreUrl } } })
  expect(handler.urls).toMatchObject({ login: adminStoreUrl, cookiesDomainRegExp: 'admin\\.shop\\.example' })
  expect(Shopify.urls).toEqual(handler.urls)
  expect(Object.values(Shopify(context).urls)).toEqual(['', '', '', ''])
})
