/*
 * Drives listing, delisting, connecting and sending offers on Grailed against an account of the
 * site served at the local address. Each test gets its own connection from `connectToSite`; where
 * a failure is wanted, the site is told to refuse, or its answers are rewritten, before the call
 * under test. Results are read from two sides: the error text that comes back, and what the
 * account itself holds afterwards.
 */
import { lastValueFrom } from 'rxjs'
import {
  getMarketplaceConnectionExpiredError,
  errorMessagesDict as messages,
} from '#/core/errors/errorMessagesDict'
import { localAddress } from '#/core/settings/localAddress'
import {
  getAddressesService,
  getShippingLabelTypesService,
} from '#/marketplaces/adapters/grailed/shippingRequests'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import type { Refusal } from '../../backend/sites/frame/Refusal'
import { siteAccount } from '../support/siteAccount'
import { connectToSite, failureOf, openPage } from './support/connectToSite'

const EXPIRED = getMarketplaceConnectionExpiredError('grailed')
const CREATE = 'POST /api/listings'

test('of 26 photos 25 go to the bucket, each with its size, before one request lists', async () => {
  const { item, list, account, sentWith } = await connectToSite('grailed')

  const { listedID, listingURL } = await list(item({}, 26))

  expect(listingURL).toBe(`${GRAILED.baseUrl}/listings/${listedID}-green-polka-dot-sundress`)
  expect(sentWith('HEAD /sell')).toHaveLength(1)
  // This takes the first create request and would not notice a second one; that there was just one
  // shows in the listings of the account below.
  const [create] = sentWith(CREATE)
  expect(create?.headers['x-source-partner']).toBe('Tralix')
  expect(create?.headers.cookie).toMatch(/^grailed_jwt=\w+; csrf_token=\w+; last_visit=\w+$/)
  // `toMatchObject` compares array lengths, so a 26th photo or a second listing would fail here.
  // `expect.any(Number)` also rejects a photo whose width is null.
  expect(await account.listings()).toMatchObject([
    {
      sent: { size: null, exact_size: '6', photos: Array(25).fill({ id: null, width: expect.any(Number) }) },
    },
  ])
})

test('where the page renews no token, that of the log-in lists and delists', async () => {
  const { list, delist, account, liveListings } = await connectToSite('grailed')
  // The refusal is in force before `list` runs, so listing and delisting both have to manage with
  // the token from the log-in.
  await account.refuse({ kind: 'keptToken' })
  await delist((await list()).listedID)
  expect(await liveListings()).toEqual([])
})

test.each<[Refusal['kind'], string]>([
  ['banned', messages.errors.userBanned],
  ['unauthorized', messages.errors.userLoggedOut],
  ['garbledAnswer', messages.errors.userLoggedOut],
  ['expiredSession', EXPIRED],
  ['rateLimit', messages.marketplace.rateLimit('grailed')],
])('%s does not connect', async (kind, message) => {
  const { account, handler, connection, logs } = await connectToSite('grailed')
  await account.refuse({ kind })
  expect(await failureOf(handler.connect({ ...connection, countryCode: 'US' }))).toMatchObject({ message })
  // Turning the logs into one string finds the field at any depth, so no part of an account answer
  // that holds it may have been logged.
  expect(JSON.stringify(logs)).not.toContain('default_shipping_costs')
})

// The step decides the message: at presign an unreadable answer is an upload error, while
// `unauthorized` or a redirect to the log-in means an expired connection. One refused photo out of
// three is enough to stop the whole listing.
test.each<[Refusal, string]>([
  [{ kind: 'refusedPhoto', times: 1 }, messages.image.uploading],
  [{ kind: 'garbledAnswer', request: 'presign' }, messages.image.uploading],
  [{ kind: 'unauthorized', request: 'presign' }, EXPIRED],
  [{ kind: 'loginRedirect', request: 'presign' }, EXPIRED],
  [{ kind: 'loginRedirect', request: 'HEAD' }, EXPIRED],
  [{ kind: 'rateLimit', request: 'HEAD' }, messages.marketplace.rateLimit('grailed')],
  [{ kind: 'noAnswer', request: 'HEAD' }, messages.networkError],
  [{ kind: 'validationError', detail: 'This designer needs a receipt.' }, 'This designer needs a receipt.'],
])('nothing is listed after %j', async (refusal, message) => {
  const { account, item, list } = await connectToSite('grailed')
  await account.refuse(refusal)
  expect(await failureOf(list(item({}, 3)))).toMatchObject({ message })
  expect(await account.listings()).toEqual([])
})

test.each([
  ['{"data":{}}', messages.grailed.createListingError],
  ['{"data":{"id":1}}', messages.timeout],
])('the answer %s to a new listing is no success', async (answer, message) => {
  const { list, rewriteAnswers } = await connectToSite('grailed')
  // Only the answer with `pretty_path` is replaced, so the requests before it run as usual.
  // Without an ID the creation counts as failed; with an ID but no path it ends in a timeout.
  rewriteAnswers((body) => (body.includes('pretty_path') ? answer : body))
  expect(await failureOf(list())).toMatchObject({ message })
})

test('a listing that is not taken down says why', async () => {
  const { account, handler, connection, item, list, delist } = await connectToSite('grailed')
  const { listedID } = await list()
  const reason = async (id: string) => (await failureOf(delist(id))).message

  expect(await reason('1')).toBe(messages.delist.itemNotFound)
  // Only the cookies change; the rest of the connection and the listing ID stay right. A listing
  // of someone else is reported just like the unknown ID '1'.
  const { cookies } = await siteAccount(localAddress('sites'), 'grailed').logIn()
  const asStranger = handler.delist({ ...connection, cookies, item: item({ listedID }) })
  expect(await failureOf(asStranger)).toMatchObject({ message: messages.delist.itemNotFound })
  // `times: 1` lets the next attempt through, which has to reach the site to be told that the
  // listing is sold.
  await account.refuse({ kind: 'challenge', request: 'DELETE', times: 1 })
  expect(await reason(listedID)).toBe(messages.marketplace.challenge('grailed'))
  await account.setStatus(listedID, 'sold')
  expect(await reason(listedID)).toBe('A sold listing cannot be deleted.')
})

test('an answer without a list is no empty list of addresses or labels', async () => {
  const { connection, rewriteAnswers } = await connectToSite('grailed')
  rewriteAnswers(() => '{"data":{}}')
  await expect(getAddressesService(connection)).rejects.toThrow('Shipping Form options malformed')
  await expect(getShippingLabelTypesService(connection)).rejects.toThrow('Shipping Label options malformed')
})

test('followed listings of the inventory get one offer each, and a refusal spares the others', async () => {
  const { account, handler, connection, list, markListed, sentWith } = await connectToSite('grailed')
  const [dress, unknown] = [await list(), await list()]
  const eligible = (nextPage?: number) =>
    lastValueFrom(handler.getEligibleItemsToOffer({ connection, nextPage }))
  await markListed(dress.listedID)
  // Each listing lacks one condition: the dress is in the inventory but has no likes, the other is
  // liked but not marked as listed. So neither is eligible yet.
  await account.like(unknown.listedID, 'ana')
  expect((await eligible()).data).toEqual([])

  for (const buyer of ['ana', 'ben']) await account.like(dress.listedID, buyer)
  const { data, meta } = await eligible()
  expect(data).toMatchObject([
    { itemId: 'demo_dress', likes: 2, marketplacePrice: 38, listingUrl: dress.listingURL },
  ])
  expect(meta).toMatchObject({ hasMoreItems: false, nextPage: 2, total: 1 })
  expect(await eligible(3)).toMatchObject({ data: [], meta: { nextPage: 4 } })
  expect(sentWith('/wardrobe').filter(({ headers }) => headers.cookie)).toEqual([])

  // The copy with the unknown listing ID comes first, so an error that ended the loop would leave
  // the real listing without its offer.
  const items = data.flatMap((item) => [{ ...item, listingId: '1' }, item])
  const values = { countryCode: 'US', percentageOff: 25, message: 'Today only' }
  const records = await handler.sendOffers({ connection, items, values, method: 'manual' })

  // Sorting puts 'ERROR' before 'SENT', whatever the order of the records. 25 percent off 38 gives
  // the offer price of 28.5.
  expect(records.sort((a, b) => a.status.localeCompare(b.status))).toMatchObject([
    { status: 'ERROR', error: 'Listing not found' },
    {
      status: 'SENT',
      offer: { offerPrice: 28.5, fee: 9 },
      item: { offersTo: [{ username: 'tralix_grailed' }] },
    },
  ])
  expect((await openPage(dress.listingURL)).text).toContain(
    'Offered to all followers for $28.50 (Today only)',
  )
})
