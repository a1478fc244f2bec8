/*
 * Drives the Shopify handler against the local store, from connecting through listing and finding
 * to archiving, and checks the message that a seller gets when a step is refused. A test connects
 * through connectToStore, then sets up a refusal at the account or rewrites the site's answers,
 * and calls the handler. Results are compared with what the store holds and what its public pages
 * show, not just with the handler's return value. The record of sent requests starts empty after
 * connecting, so a test can prove that a step sent nothing. The disconnection test needs no store
 * and uses a fake context alone.
 */
import { errorMessagesDict as messages } from '#/core/errors/errorMessagesDict'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { Shopify } from '#/marketplaces/adapters/shopify/Shopify'
import { fakeContext } from '#/marketplaces/handler/fakeContext.testing'
import type { Listing } from '#/model/item/Listing'
import type { Refusal } from '../../backend/sites/frame/Refusal'
import { storeAddresses } from '../support/shopifyStore'
import { connectToSite, expectPhotosOn, failureOf, openPage } from './support/connectToSite'

const TEXTS = messages.shopify
const EXPIRED = 'Your Shopify connection has expired. Please reconnect your account and try again.'
const NOT_UPLOADED = 'There was issues uploading the images'
const STALL = 'gid://shopify/Location/21'
const STUDIO = 'gid://shopify/Location/22'

/**
 * The empty default lets a missing slug yield an address without a handle, so the check that
 * follows fails on the page and not on a type.
 */
const storefront = (handle = '') => `${marketplaceOrigins.shopify}/products/${handle}`

/** With the handler of a seller who has named her store in this form, or by another address. */
async function connectToStore(form: 'new' | 'old' = 'new') {
  // The `list` handed on from here is that of connectToSite, so it uses the handler and connection
  // made there. Tests that depend on the form of the address must use `handler` and `connection`
  // from this function instead.
  const site = await connectToSite('shopify')
  const addresses = storeAddresses(site.account)
  // Without an address the settings are empty, as for a seller who has not named a store yet.
  const handlerAt = (adminStoreUrl?: string) =>
    Shopify({ ...site.context, settings: adminStoreUrl ? { shopify: { adminStoreUrl } } : {} })
  const session = { ...site.connection, countryCode: 'US' }
  const handler = handlerAt(addresses[form])
  // The user and extras come from the handler at the chosen address and overwrite those of the
  // first connection, so `extras.adminURL` matches the form under test.
  const connection = { ...session, ...(await handler.getUser(session)) }
  // Emptied in place, because the watcher goes on pushing to this same array. A new array would
  // stay empty whatever was sent.
  site.sent.length = 0
  return { ...site, addresses, handlerAt, handler, connection }
}

test.each(['new', 'old'] as const)(
  'under the %s address a product is made, published, found and archived',
  async (form) => {
    const { handler, connection, addresses, account, item, liveListings, sentWith } =
      await connectToStore(form)
    expect(connection).toMatchObject({
      user: { email: `${account.username}@example.com` },
      extras: { adminURL: addresses[form] },
    })
    const dress = item({}, 3)

    const listed = await handler.list({ ...connection, item: dress })
    const [product] = await liveListings()
    const page = storefront(product?.slug)
    // The listing's address is in the newer form even when the store was named by the older one.
    expect(listed).toEqual({ listedID: product?.id, listingURL: `${addresses.new}products/${product?.id}` })
    // The request itself goes to the host that the seller named, unlike the returned address.
    expect(new URL(sentWith('CreateProduct')[0]?.url ?? '').host).toBe(new URL(addresses[form]).host)
    await expectPhotosOn(page, dress.generalDetails.images)

    const found = await handler.getMarkAsListedData({ ...connection, listingURL: page })
    expect(found.listingID).toBe(listed.listedID)
    // The newer address ends in a slash and the older one does not, so the pattern allows for
    // both.
    expect(found.listingURL).toMatch(new RegExp(`^${addresses[form]}/?products/${listed.listedID}$`))

    // `listed` carries the ID and address from the listing step into the item, which is how the
    // handler knows what to archive.
    await handler.delist({ ...connection, item: item(listed) })
    expect((await openPage(page)).status).toBe(404)
  },
)

test("the product holds the listing's values, at its own location or the first that ships", async () => {
  const { account, context, item, list } = await connectToStore()
  await account.refuse({ kind: 'secondLocation' })
  // Each value is changed on its way: the line break becomes <br>, 'a, b,a' becomes the two tags a
  // and b, '5' becomes the number 5 and an empty cost becomes null.
  const overrides = { description: 'One\nTwo', tags: 'a, b,a' as never, quantity: '5', cost: '' }
  const collections = [{ value: 'gid://shopify/Collection/13', label: 'Summer' }]

  await list(item({ overrides, marketplaceSpecifics: { collections, location: { id: STALL } } }))
  // With the flag off the same quantity of '5' is sent as 1. It is changed on the context that the
  // handler behind `list` was built with, so it must come after the first listing.
  context.flags.MULTI_QUANTITY_ITEMS = false
  // The second item asks for no photos, hence the empty media. It names no location either, so the
  // stock goes to STUDIO, and its empty weight is sent as 0 and not left out.
  await list(item({ overrides, marketplaceSpecifics: { comparePrice: '60', shipping: { weight: '' } } }, 0))

  const product = (variant: object) => ({
    descriptionHtml: 'One<br>Two',
    tags: ['a', 'b'],
    variants: [variant],
  })
  // The order of the two expectations is the order of the listings. The array must match in
  // length, while fields that are not named here may hold anything.
  expect(await account.listings()).toMatchObject([
    {
      details: { Collections: 'Summer', Category: "Women's Apparel > Dresses > Midi Dresses" },
      sent: {
        product: product({
          inventoryItem: { cost: null },
          compareAtPrice: null,
          weight: 0.5625,
          inventoryQuantities: [{ availableQuantity: 5, locationId: STALL }],
        }),
      },
    },
    {
      sent: {
        media: [],
        product: product({
          compareAtPrice: '60',
          weight: 0,
          weightUnit: 'POUNDS',
          inventoryQuantities: [{ availableQuantity: 1, locationId: STUDIO }],
        }),
      },
    },
  ])
})

test('connecting says what is wrong with the address or the session', async () => {
  const { account, addresses, connection, handlerAt, sent } = await connectToStore()
  const messageAt = async (address?: string) =>
    (await failureOf(handlerAt(address).getUser(connection))).message

  expect(await messageAt(undefined)).toBe(TEXTS.missingURL)
  // A missing address is noticed before a request is made. This has to be checked before the next
  // calls, which do reach the site.
  expect(sent).toEqual([])
  expect(await messageAt(`${marketplaceOrigins['shopify-admin']}/nowhere`)).toBe(TEXTS.account404)
  expect(await messageAt(`${marketplaceOrigins['shopify-admin']}/login`)).toBe(TEXTS.troubleConnection)

  for (const [kind, address, message] of [
    ['rateLimit', addresses.new, TEXTS.troubleConnection],
    ['unsupportedBrowser', addresses.new, TEXTS.browserSupport],
    ['expiredSession', addresses.new, TEXTS.userNotLoggedIn(addresses.new)],
    ['expiredSession', addresses.old, TEXTS.userNotLoggedIn(addresses.old)],
  ] as const) {
    await account.refuse({ kind })
    // The kind is compared along with the message so that a failing run shows which case it was.
    expect([kind, await messageAt(address)]).toEqual([kind, message])
  }
})

test("disconnecting forgets the store's address, and writes nothing without one", async () => {
  const path = 'users/u1/meta/settings'
  // A stored address leads to one write that sets the whole entry to null, while an entry that is
  // null already leads to none.
  for (const [shopify, writes] of [
    [{ adminStoreUrl: 'https://store.example' }, [[path, { shopify: null }]]],
    [null, []],
  ] as const) {
    // A fresh context for each case keeps the writes of the first out of the count for the second.
    const { context } = fakeContext({ documents: { [path]: { shopify } } })
    await Shopify(context).disconnect({ cookies: '' })
    expect(jest.mocked(context.updateFirebaseDoc).mock.calls).toEqual(writes)
  }
})

test('a refusal at any step before the creation gives its message and makes no product', async () => {
  const { account, list } = await connectToStore()
  // The request text picks the step that fails, and the step decides the message as much as the
  // kind does: 'throttled' gives the rate limit text at AdminProductDetails and CreateProduct, but
  // the photo text at UploadMedia.
  const cases: [Refusal, string][] = [
    [{ kind: 'rateLimit', request: 'products/new' }, TEXTS.rateLimit],
    [{ kind: 'unsupportedBrowser' }, TEXTS.browserSupport],
    [{ kind: 'throttled', request: 'AdminProductDetails' }, TEXTS.rateLimit],
    [{ kind: 'accessDenied', request: 'AdminProductDetails' }, TEXTS.errorGetShopInformation],
    [{ kind: 'garbledAnswer', request: 'AdminProductDetails' }, TEXTS.errorGetShopInformation],
    [{ kind: 'throttled', request: 'UploadMedia' }, NOT_UPLOADED],
    [{ kind: 'expiredSession', request: 'UploadMedia' }, EXPIRED],
    [{ kind: 'refusedPhoto' }, NOT_UPLOADED],
    [{ kind: 'throttled', request: 'CreateProduct' }, TEXTS.rateLimit],
    [{ kind: 'accessDenied', request: 'CreateProduct' }, messages.list.listingError],
    [{ kind: 'validationError', detail: 'Barcode is taken' }, 'Barcode is taken'],
    [{ kind: 'noShippingLocation' }, 'Inventory needs a location'],
  ]
  for (const [refusal, message] of cases) {
    await account.refuse(refusal)
    expect([refusal, (await failureOf(list())).message]).toEqual([refusal, message])
  }
  // Listings of whatever status are counted here, so a product that was made but not published
  // would show up as well. One check after the loop is enough, because a product from an earlier
  // case would still be there.
  expect(await account.listings()).toEqual([])
})

test('a product that is made in spite of an objection is listed, and the objection kept', async () => {
  const { list, rewriteAnswers, liveListings } = await connectToStore()
  // The site has already made the product when its answer is changed. The handler therefore gets
  // an ID and an objection together, and has to keep both.
  rewriteAnswers((body) =>
    body.includes('productCreate')
      ? body.replace('"userErrors":[]', '"userErrors":[{"message":"A photo is too small"}]')
      : body,
  )
  const { listedID, listingAttemptMessages } = await list()
  expect(await liveListings()).toMatchObject([{ id: listedID }])
  expect(listingAttemptMessages).toEqual([{ type: 'info', message: 'A photo is too small' }])
})

test('whatever keeps a new product from being published, the seller hears that it exists', async () => {
  const { account, list } = await connectToStore()
  const kinds = ['throttled', 'rateLimit', 'validationError', 'expiredSession', 'noAnswer', 'garbledAnswer']
  for (const kind of kinds) {
    // The refusal is tied to the publishing request, which comes after the creation, so the
    // product exists by the time this step fails.
    await account.refuse({ kind, request: 'AddPublications' })
    expect([kind, (await failureOf(list())).message]).toEqual([kind, TEXTS.errorPublication])
  }
  const products = await account.listings()
  // Each attempt leaves its own product behind: six kinds of failure, six products. The first
  // one's page then shows that it is not public.
  expect(products).toHaveLength(kinds.length)
  expect((await openPage(storefront(products[0]?.slug))).status).toBe(404)
})

test('a product that is not archived says why, and stays on sale', async () => {
  const { account, connection, handler, item, list, liveListings, rewriteAnswers } = await connectToStore()
  const listed = await list()
  // `change` is laid over the data of the real listing, so a case can spoil one field and leave
  // the other as it was.
  const delist = async (change?: Partial<Listing<'shopify'>>) =>
    (await failureOf(handler.delist({ ...connection, item: item({ ...listed, ...change }) }))).message

  // The address and the ID are both needed: an empty address fails even with a good ID, and an ID
  // that the store lacks fails even with a good address.
  expect(await delist({ listingURL: '' })).toBe(messages.delist.itemNotFound)
  expect(await delist({ listedID: '404' })).toBe(messages.delist.itemNotFound)

  const cases: [Refusal, string][] = [
    [{ kind: 'rateLimit', request: '/products/' }, TEXTS.rateLimit],
    [{ kind: 'noShippingLocation' }, messages.delist.noLocation],
    [{ kind: 'throttled', request: 'UpdateProduct' }, TEXTS.rateLimit],
    [{ kind: 'accessDenied', request: 'UpdateProduct' }, 'Error delisting item'],
    [{ kind: 'validationError', detail: 'Product is in a bundle' }, 'Product is in a bundle'],
  ]
  for (const [refusal, message] of cases) {
    await account.refuse(refusal)
    expect([refusal, await delist()]).toEqual([refusal, message])
  }

  await account.refuse()
  const atStudio = { marketplaceSpecifics: { location: STUDIO } }
  // Renaming the key hides the token from the handler, which is a different failure from a token
  // that the site rejects.
  rewriteAnswers((body) => body.replace('"csrfToken"', '"other"'))
  expect(await delist(atStudio)).toBe(messages.delist.noCsrfToken)
  // This replaces the former rewrite, so the key is back under its own name. The token is now
  // found, but 'stale' in front of it makes it a wrong one.
  rewriteAnswers((body) => body.replace('"csrfToken":"', '"csrfToken":"stale'))
  expect(await delist(atStudio)).toBe(TEXTS.unknownError)
  expect(await liveListings()).toHaveLength(1)
})

test('an admin address is read without a request; a handle that the store lacks is refused', async () => {
  const { account, addresses, connection, handlerAt, sent } = await connectToStore()
  const read = (listingURL: string, address?: string) =>
    handlerAt(address).getMarkAsListedData({ ...connection, listingURL })

  // The ID stands in the admin address itself, so 71 is returned with the address unchanged, and
  // no store address has to be set.
  for (const listingURL of [`${addresses.old}/products/71`, `${addresses.new}products/71`]) {
    expect(await read(listingURL)).toEqual({ listingURL, listingID: '71' })
  }
  // A storefront address holds a handle and no ID. Looking it up takes the store's address, and
  // without one the handler stops before sending anything.
  expect((await failureOf(read(storefront('hat')))).message).toBe(TEXTS.missingURL)
  expect(sent).toEqual([])

  expect((await failureOf(read(storefront('hat'), addresses.new))).message).toBe(TEXTS.wrongUrl)
  // A lookup that is refused gets another message than one that finds no product.
  await account.refuse({ kind: 'accessDenied' })
  expect((await failureOf(read(storefront('hat'), addresses.new))).message).toBe(TEXTS.badListingUrl)
})
