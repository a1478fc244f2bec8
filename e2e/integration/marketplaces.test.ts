import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { buffer } from 'node:stream/consumers'
import { renderHook, waitFor } from '@testing-library/react-native'
import { lastValueFrom, map, mergeMap, toArray } from 'rxjs'
import { APIClient } from '#/core/context/APIClient'
import { Logger } from '#/core/context/Logger'
import { localAddress } from '#/core/settings/localAddress'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { EBayHandler } from '#/marketplaces/adapters/ebay/EBayHandler'
import { poshmarkSession } from '#/marketplaces/adapters/poshmark/poshmarkSession'
import { persistentCookiesFactory } from '#/marketplaces/connections/cookies/persistentCookiesFactory'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import { deviceFileTransfer } from '#/marketplaces/files/deviceFileTransfer'
import { downloadImages } from '#/marketplaces/files/listingPhotos'
import { fakeContext } from '#/marketplaces/handler/fakeContext.testing'
import type { ApiHandler } from '#/marketplaces/handler/MarketplaceHandler'
import { useMarketplaceHandler } from '#/marketplaces/handler/useMarketplaceHandlers'
import { eligibleItemsToOfferResSchema } from '#/marketplaces/offers/eligibleItemToOffer'
import { areEligibleOfferItemInTralix$, getItemsByListingIds } from '#/marketplaces/offers/inventoryMatch'
import { filterByLastOfferSentAndAddError$, getOffers } from '#/marketplaces/offers/offerHistory'
import { CORSWebRequest } from '#/marketplaces/requests/CORSWebRequest'
import { getMarketplaceConfig } from '#/marketplaces/shared/marketplaceConfig'
import type { Item } from '#/model/item/Item'
import { controls } from '../support/controls'
import { siteAccount } from '../support/siteAccount'
import { SignedInProviders } from './support/SignedInProviders'
import { signInNewSeller } from './support/signInNewSeller'

test("the eBay handler reads the seller's connection with its policies, and ends it", async () => {
  const seller = await signInNewSeller({ countryCode: 'UK' })
  await controls.setDocument(seller, `users/${seller.uid}/connections/ebay`, {
    user: { UserID: 'ann', BusinessPoliciesSellerOptedIn: { optedIn: 'true' } },
  })
  const { result, unmount } = await renderHook(() => useMarketplaceHandler('ebay'), {
    wrapper: SignedInProviders,
  })
  await waitFor(() => expect(result.current).toBeTruthy(), { timeout: 20_000 })
  const ebay = result.current as ApiHandler
  await unmount()

  expect(await ebay.getUser()).toMatchObject({
    user: { id: 'ann' },
    extras: { businessPolicies: { payment: [{ label: 'Managed payments' }] } },
  })
  await ebay.disconnect()
  await expect(ebay.getUser()).rejects.toThrow(MarketplaceUserNotLoggedInError)
})

test('the shared request brings the stored session when the origin is named exactly', async () => {
  await signInNewSeller()
  const account = siteAccount(localAddress('sites'), 'poshmark')
  persistentCookiesFactory({ ...poshmarkSession, logger: Logger() }).persist((await account.logIn()).cookies)
  // Only a request with the session meets the account's refusal.
  await account.refuse({ kind: 'rateLimit' })

  const site = marketplaceOrigins.poshmark
  const statusFor = (Origin: string) =>
    CORSWebRequest()({ url: `${site}/nothing-here`, headers: { Origin } }).catch(
      ({ response }) => response.status,
    )
  expect([await statusFor(site), await statusFor(`${site}/`)]).toEqual([429, 404])
})

test('a photo travels from the image server into a multipart upload, byte for byte', async () => {
  const seller = await signInNewSeller()
  await controls.addDemoInventory(seller)
  const item = (await controls.getDocument(seller, `users/${seller.uid}/items/demo_jacket`)) as Item
  const context = { ...deviceFileTransfer, logger: Logger() }
  const [photo] = await downloadImages(context, item.generalDetails.images.slice(0, 1))
  if (!photo) throw new Error('The item has no photo')

  const bucket = createServer(async (request, response) => {
    const headers = { 'content-type': String(request.headers['content-type']) }
    const form = (await new Response(await buffer(request), { headers }).formData()) as unknown as FormData
    const file = form.get('photo[file]') as File
    const start = Buffer.from(await file.arrayBuffer()).toString('hex', 0, 2)
    response.end(JSON.stringify([form.get('title'), file.name, file.size, start, request.headers.cookie]))
  }).listen(0, '127.0.0.1')
  await once(bucket, 'listening')

  const answer = await context.uploadImageFetch(
    'POST',
    `http://127.0.0.1:${(bucket.address() as AddressInfo).port}/`,
    [
      { name: 'title', data: 'Café coat' },
      { name: 'photo[file]', data: photo.formDataPath, filename: 'a.jpg', type: 'image/jpeg' },
    ],
    { 'Content-Type': 'multipart/form-data', Cookie: 'session=1' },
  )
  bucket.close()
  expect(answer.json()).toEqual(['Café coat', 'a.jpg', await context.getFileLength(photo.path), 'ffd8', null])

  await expect(downloadImages(context, [{ id: 'gone', version: 3 }])).rejects.toThrow('uploading the image')
})

test("liked listings are matched with the seller's inventory and history of offers", async () => {
  const seller = await signInNewSeller()
  const marketplaceId = 'poshmark'
  for (const id of ['fresh', 'offered', 'failed']) {
    const listings = { poshmark: { listedID: id, status: { listed: true } } }
    await controls.setDocument(seller, `users/${seller.uid}/items/${id}`, { itemID: id, listings })
  }
  const api = { apiClient: APIClient() }
  const record = (id: string, outcome: object) => ({
    item: { itemId: id, listingId: id, marketplaceId },
    offer: { id, offerPrice: 9, createdAt: new Date(), expiresAt: new Date(Date.now() + 86_400_000) },
    ...outcome,
  })
  await api.apiClient.post('/api/offers', [
    record('offered', { status: 'SENT' }),
    record('failed', { status: 'ERROR', error: 'Too low' }),
  ])

  const liked = ['unknown', 'failed', 'offered', 'fresh'].map((listingId) => ({ listingId, errors: [] }))
  const due = areEligibleOfferItemInTralix$(
    { getItemsByListingIds: (query) => getItemsByListingIds(api, query) },
    { eligibleItemsToOffer: liked, marketplaceId },
  ).pipe(
    map(({ eligibleItem }) => eligibleItem),
    toArray(),
    mergeMap((eligibleItemsToOffer) =>
      filterByLastOfferSentAndAddError$(
        { getOffers: (query) => getOffers(api, query) },
        { eligibleItemsToOffer, marketplaceId },
      ),
    ),
    toArray(),
  )
  expect(await lastValueFrom(due)).toMatchObject([
    { itemId: 'failed', errors: ['Too low'] },
    { itemId: 'fresh', errors: [] },
  ])
})

test("eBay's watchers get an offer through the web API, and then no second one", async () => {
  const seller = await signInNewSeller()
  const account = siteAccount(localAddress('sites'), 'ebay', await controls.addDemoShop(seller))
  const ebay = EBayHandler(fakeContext({ apiClient: APIClient() }).context) as ApiHandler
  const connection = { user: {}, extras: {}, cookies: '' }
  const eligible = () => lastValueFrom(ebay.getEligibleItemsToOffer({ connection }))
  const watched = async () => (await account.listings()).find(({ status }) => status === 'live')
  const listingId = String((await watched())?.id)
  await account.like(listingId, 'ann')

  const { data: items } = eligibleItemsToOfferResSchema.validateSync(await eligible())
  expect(items).toMatchObject([{ listingId, likes: 1, offersTo: [{ username: 'ann' }] }])

  const values = { countryCode: 'US', customOffers: { [String(items[0]?.itemId)]: { offerPrice: '9.5' } } }
  const offer = () => ebay.sendOffers({ items, method: 'manual', values, connection })
  await account.refuse({ kind: 'validationError', detail: 'Not today.', times: 1 })
  expect(await offer()).toMatchObject([{ status: 'ERROR', error: 'Not today.' }])
  expect((await eligible()).data).toHaveLength(1)

  expect(await offer()).toMatchObject([{ status: 'SENT', item: { listingId } }])
  expect((await watched())?.offers).toEqual([{ buyer: 'ann', price: '$9.50' }])
  expect((await eligible()).data).toEqual([])
})

test('a configuration comes from the web API, where there is one', async () => {
  await signInNewSeller()
  expect(await getMarketplaceConfig('mercari')).toHaveProperty('createListing')
  await expect(getMarketplaceConfig('etsy')).rejects.toThrow('missing in the database')
})
