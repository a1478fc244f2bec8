import { lastValueFrom } from 'rxjs'
import { errorMessagesDict as messages } from '#/core/errors/errorMessagesDict'
import { createDraft, deleteDraft, draftIdPath } from '#/marketplaces/adapters/vestiaire/drafts'
import { clientFor } from '#/marketplaces/adapters/vestiaire/MobileVCClient'
import { isUnderReview } from '#/marketplaces/adapters/vestiaire/productPage'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import { MarketplaceNoAnswerError } from '#/marketplaces/requests/orNoAnswer'
import { categoryAt } from '../../backend/catalogue/categories'
import type { Refusal } from '../../backend/sites/frame/Refusal'
import { connectToSite, failureOf } from './support/connectToSite'

const dresses = categoryAt('Women > Dresses > Midi Dresses', 'vestiaire')

/**
 * Called by each test anew, so that refusals, rewritten answers and recorded requests belong to
 * that test.
 */
async function connect() {
  const site = await connectToSite('vestiaire')
  const client = await clientFor(site.connection)
  return {
    ...site,
    client,
    // Opens a draft with the adapter's own client, past the item: `storedDraftIds` does not show
    // it.
    newDraft: async () => (await createDraft(client, { categoryV2: dresses, brand: 'Acme' })).id,
    withDraft: (draftId: string) => site.item({ marketplaceSpecifics: { draftId } }),
    /** What the adapter has written into the item, in order. */
    storedDraftIds: () =>
      jest.mocked(site.context.updateFirebaseDoc).mock.calls.map(([, data]) => data[draftIdPath]),
    // Asks the site itself, and leaves out listings that have gone beyond the draft status.
    openDraftIds: async () =>
      (await site.account.listings()).filter(({ status }) => status === 'draft').map(({ id }) => id),
  }
}

test('an item without a draft gets one, which is filled in order and with nothing empty', async () => {
  const { item, list, sent, sentWith, liveListings, context, seller } = await connect()
  // The usual values are taken first, since the item below is to keep them and add to them.
  const { categorySpecifics } = item().listings.vestiaire
  const dress = item(
    {
      overrides: { brand: 'Acme', price: '24.5', description: '100% cotton & lace' },
      categorySpecifics: {
        ...categorySpecifics,
        [`${dresses.id}_material`]: ['Black & White', 'x&m=removeProduct'],
        [`${dresses.id}_pattern`]: '',
        [`${dresses.id}0_season`]: 'of another category',
      },
      marketplaceSpecifics: { origin: '2', originDetails: 'Only for a shop' },
    },
    5,
  )
  // Of the five images the fifth serves as proof of origin too. It is therefore sent twice: among
  // the photos, and by the 'POST /api/' that comes after them.
  dress.listings.vestiaire.marketplaceSpecifics.proofOfOrigin = dress.generalDetails.images.slice(4)
  // Empties the very array that requests are recorded in, so that those made while connecting do
  // not count.
  sent.length = 0

  await list(dress)

  // Requests that name their action in the parameter `m` are shown by it, others by their path. A
  // number of twelve digits becomes 'id', as it differs from run to run.
  const steps = sent.map(({ method, url }) => {
    const { pathname, searchParams } = new URL(url)
    return `${method} ${searchParams.get('m') ?? pathname.replace(/\d{12}/, 'id')}`
  })
  // The first two requests are left out of the comparison. The order of the rest matters: draft,
  // photos, fields, proof, fields again, and the submission last.
  expect(steps.slice(2)).toEqual([
    'POST /deposit/addPreduct/',
    ...Array(5).fill('POST /deposit/photos'),
    'GET updatePreduct',
    'POST /api/',
    'GET updatePreduct',
    'PUT /deposit/products/drafts/id/submit',
  ])
  // The category's ID is made of parts joined by '&', of which the first and the third go into the
  // draft. `sent[2]` is the request that opens it, the first one compared above.
  const [universe, , page] = dresses.id.split('&')
  expect(JSON.parse(String(sent[2]?.body))).toEqual({ brand: '185', otherBrand: 'Acme', universe, page })
  expect(context.updateFirebaseDoc).toHaveBeenCalledWith(`users/${seller.uid}/items/demo_dress`, {
    [draftIdPath]: expect.stringMatching(/^\d+$/),
  })
  // Encoded twice: '%' becomes '%25' and then '%2525', a space '%20' and then '%2520', and '&'
  // becomes '%26' and then '%2526'. With one round less, the text would not arrive as it was
  // written.
  expect(sentWith('preduct_description=100%2525%2520cotton%2520%2526')).toHaveLength(1)

  const [product] = await liveListings()
  expect(product).toMatchObject({ size: '6 (US)', details: { Brand: 'Acme', 'Proof of origin': 'Provided' } })
  // Compares the whole record, so it also shows what was not sent: the empty pattern, the season
  // of another category and `originDetails`. The price of 24.5 has arrived as 25.
  expect(product?.sent).toEqual({
    description: '100% cotton & lace',
    material: ['Black & White', 'x&m=removeProduct'],
    purchase_place: '2',
    vintage: '0',
    condition: '10',
    currency: '37',
    pvp: '25',
    size: categorySpecifics[`${dresses.id}_size_unit`],
    size_unit: categorySpecifics[`${dresses.id}_size_unit_scale`],
    color: categorySpecifics[`${dresses.id}_color`],
  })
})

test('an open draft is filled, a submitted one replaced, and a deleted one reported', async () => {
  const { list, client, newDraft, withDraft, storedDraftIds, liveListings } = await connect()
  const [open, deleted] = [await newDraft(), await newDraft()]
  await deleteDraft(client, deleted)

  await list(withDraft(open))
  // The first listing used the item's open draft, so there was no new ID to write.
  expect(storedDraftIds()).toEqual([])
  // The same draft again, but by now it is submitted. The adapter has to open another, whose ID is
  // the single one stored below.
  await list(withDraft(open))
  expect((await failureOf(list(withDraft(deleted)))).message).toBe(messages.vestiaire.draftNotFound)

  expect(storedDraftIds()).toEqual([expect.not.stringMatching(open)])
  expect(await liveListings()).toHaveLength(2)
})

/**
 * `request` picks the requests to refuse by a part of them, and `detail` is the text that should
 * reach the seller.
 */
const refusedWith = (request: string): Refusal => ({ kind: 'validationError', request, detail: 'Not so' })

test.each<[string, Refusal, string]>([
  ['the draft', refusedWith('addPreduct'), 'Not so'],
  ['a photo', { kind: 'refusedPhoto' }, expect.stringMatching(/^Image \d: This photo is not accepted\.$/)],
  ['a photo, with a 500', { kind: 'serverError', request: '/photos' }, messages.image.uploading],
  ['a photo, unreadably', { kind: 'garbledAnswer', request: '/photos' }, messages.image.uploading],
  ['the proof', { kind: 'refusedPhoto', request: 'POST /api' }, 'Proof of origin: This file cannot be read.'],
  ['the proof, unreadably', { kind: 'garbledAnswer', request: 'POST /api' }, messages.networkError],
  ['the price', refusedWith('preduct_pvp'), 'Not so'],
  [
    'the price, unreadably',
    { kind: 'garbledAnswer', request: 'preduct_pvp' },
    messages.errors.unexpectedRequestResponse,
  ],
  ['the submission', refusedWith('/submit'), 'Not so'],
  ['the account script', { kind: 'garbledAnswer', request: '/static/' }, messages.vestiaire.credentials],
  ['the account page', { kind: 'serverError', request: 'my-account' }, messages.networkError],
])('when the site refuses %s, nothing is listed and no draft is lost', async (_, refusal, message) => {
  const { item, list, account, liveListings, storedDraftIds, openDraftIds } = await connect()
  // One image as proof of origin, so that the rows about the proof have a request to refuse.
  const proofOfOrigin = item().generalDetails.images.slice(0, 1)
  // Set after connecting, which needs the account's pages itself.
  await account.refuse(refusal)

  expect(await failureOf(list(item({ marketplaceSpecifics: { proofOfOrigin } })))).toMatchObject({ message })
  expect(await liveListings()).toEqual([])
  // A draft that was opened before the refusal must be known to the item, so that the next attempt
  // can go on with it. If none was opened, none may be stored.
  expect(storedDraftIds()).toEqual(await openDraftIds())
})

test('an incomplete item is refused, and a submission that names no product stays open', async () => {
  const { item, list, rewriteAnswers } = await connect()
  const messageOf = async (...args: Parameters<typeof item>) => (await failureOf(list(item(...args)))).message

  expect(await messageOf({ overrides: { brand: '' } })).toBe(messages.vestiaire.draftNotCreated)
  expect(await messageOf({ categorySpecifics: {} }, 2)).toBe(
    'Your listing is incomplete: Photo (Brand label), Size, Color.',
  )
  // Matches an answer that is nothing but an ID: '{"data":{"id":12}}' becomes '{"data":{}}'. The
  // site has taken the submission but does not say as what, so the result counts as unknown and
  // not as refused.
  rewriteAnswers((body) => body.replace(/^\{"data":\{"id":\d+\}\}$/, '{"data":{}}'))
  expect((await failureOf(list())).error).toBeInstanceOf(MarketplaceNoAnswerError)
})

test('a submission that names its product is listed, whatever errors stand beside it', async () => {
  const { list, rewriteAnswers, liveListings } = await connect()
  // Keeps the ID and puts an error next to it: '{"data":{"id":12},"errors":{"detail":"No e-mail
  // sent"}}'.
  rewriteAnswers((body) =>
    body.replace(/^(\{"data":\{"id":\d+\})\}$/, '$1,"errors":{"detail":"No e-mail sent"}}'),
  )
  const { listedID } = await list()
  expect(await liveListings()).toMatchObject([{ id: listedID }])
})

test('delisting leaves a fresh draft, and succeeds also where none can be opened', async () => {
  const { list, delist, account, newDraft, withDraft, storedDraftIds, openDraftIds, liveListings } =
    await connect()
  // Each item is listed from a draft that it already has, so listing stores no ID and the writes
  // seen at the end come from delisting.
  const [first, second] = [await list(withDraft(await newDraft())), await list(withDraft(await newDraft()))]

  await delist(first.listedID)
  // New drafts are refused from here on, the removal just once. The first attempt below thus fails
  // at the removal, and the second succeeds although no draft can be opened.
  await account.refuse(refusedWith('addPreduct'), { ...refusedWith('removeProduct'), times: 1 })
  expect((await failureOf(delist(second.listedID))).message).toBe('Not so')
  await delist(second.listedID)
  // The listing is gone by now, which is reported and not taken for success.
  expect((await failureOf(delist(second.listedID))).message).toBe(messages.delist.itemNotFound)

  expect(await liveListings()).toEqual([])
  expect(storedDraftIds()).toEqual([...(await openDraftIds()), ''])
})

test('delisting keeps a draft that is still open', async () => {
  const { handler, connection, item, list, newDraft, openDraftIds } = await connect()
  const { listedID } = await list()
  const draftId = await newDraft()
  // The item names a draft that is still open, so the delisting must not leave a second one beside
  // it.
  await handler.delist({ ...connection, item: item({ listedID, marketplaceSpecifics: { draftId } }) })
  expect(await openDraftIds()).toEqual([draftId])
})

test('the account is read from the page header, and its number stands in for a missing e-mail address', async () => {
  const { handler, connection, account, rewriteAnswers } = await connect()
  const getUser = () => handler.getUser({ ...connection, countryCode: 'US' })
  expect(connection.user).toMatchObject({
    username: account.username,
    email: `${account.username}@example.com`,
  })

  // Renames the field in the page, so that the address cannot be found and the account's number is
  // used.
  rewriteAnswers((body) => body.replace('user_email', 'other'))
  expect((await getUser()).user.email).toBe(connection.user.id)
  // An answer that does not report success is an error of its own, apart from the ended session
  // tested next.
  rewriteAnswers((body) => body.replace('"success"', '"Error"'))
  expect((await failureOf(getUser())).message).toBe(messages.errors.unexpectedUserConnectionData)
  rewriteAnswers((body) => body.replace('"isLogged":"1"', '"isLogged":"0"'))
  expect((await failureOf(getUser())).error).toBeInstanceOf(MarketplaceUserNotLoggedInError)
})

test('a draft’s fields are read once, and a failed reading is not kept', async () => {
  const { handler, connection, account, newDraft, withDraft, sentWith } = await connect()
  const fieldsOf = (draftId: string) =>
    handler.getCategorySpecifics({ ...connection, listing: withDraft(draftId).listings.vestiaire })
  const draftId = await newDraft()

  // Good for one request, so the first reading of the draft is sent to the login page and the next
  // one gets through.
  await account.refuse({ kind: 'loginRedirect', times: 1 })
  for (const id of ['', draftId]) {
    expect((await failureOf(fieldsOf(id))).message).toBe(messages.category.specificsParse)
  }
  await fieldsOf(draftId)
  expect(await fieldsOf(draftId)).toMatchObject({
    size_unit: { display: 'Size', rules: { minValues: 1 } },
    material: { rules: { minValues: 0, maxValues: 3 } },
  })
  // The draft is read three times with two requests: the failed reading is asked for again, and
  // the last call is answered from what was kept.
  expect(sentWith('submit-an-item')).toHaveLength(2)
})

test('only a missing page means review: not a rate limit, nor a session that is over', async () => {
  const { list, account, connection } = await connect()
  await account.refuse({ kind: 'review' })
  const { listedID } = await list()
  expect(await isUnderReview(connection, listedID)).toBe(true)

  await account.setStatus(listedID, 'live')
  expect(await isUnderReview(connection, listedID)).toBe(false)
  // Neither case says anything about the listing, so the question is expected to fail and not to
  // be answered with yes or no.
  for (const kind of ['rateLimit', 'loginRedirect']) {
    await account.refuse({ kind })
    await failureOf(isUnderReview(connection, listedID))
  }
})

test('each buyer gets one negotiation in dollars, rounded up, and an odd like or a refusal spoils no other', async () => {
  const { handler, connection, account, item, list, markListed, sentWith, rewriteAnswers, liveListings } =
    await connect()
  const { listedID } = await list(item({ overrides: { price: '51' } }))
  await markListed(listedID)
  for (const buyer of ['ann', 'bo']) await account.like(listedID, buyer)
  rewriteAnswers((body) => {
    // Leaves all other answers as they are, since the same rewriting sees those as well.
    if (!body.includes('article_like_chat')) return body
    const { data, meta } = JSON.parse(body)
    const odd = [
      { ...data[0], productPicture: null },
      { ...data[0], productLink: { path: '/chat' } },
    ]
    // Two odd likes come first, one without a picture and one whose link leads to no product, and
    // the first real like is repeated at the end. Five entries must still come out as two buyers.
    return JSON.stringify({ data: [...odd, ...data, data[0]], meta })
  })

  const { data: items, meta } = await lastValueFrom(handler.getEligibleItemsToOffer({ connection }))
  expect(items).toMatchObject([{ itemId: 'demo_dress', likes: 2, marketplacePrice: 51, offersTo: [{}, {}] }])
  expect(meta).toMatchObject({ hasMoreItems: false, nextPage: 1, total: 1 })

  const [bo, ann] = items[0]?.offersTo ?? []
  // Picks out the request for one buyer by the ID in its body, so that the other's offer goes
  // through.
  await account.refuse(refusedWith(`"buyerId":"${bo?.id}"`))
  // 11 percent off 51 leaves 45.39, which is rounded up to the $46.00 seen at the site.
  const values = { countryCode: 'US', percentageOff: 11, offerPriceBasedOn: 'marketplacePrice' } as const
  expect(await handler.sendOffers({ items, method: 'manual', values, connection })).toMatchObject([
    { status: 'SENT', item: { offersTo: [ann] } },
    { status: 'ERROR', item: { offersTo: [bo] }, error: 'Not so' },
  ])
  expect(await liveListings()).toMatchObject([{ offers: [{ buyer: 'ann', price: '$46.00' }] }])

  await account.refuse({ kind: 'garbledAnswer', request: 'negotiations' })
  expect(await handler.sendOffers({ items, method: 'manual', values, connection })).toMatchObject([
    { status: 'ERROR', item: { offersTo: [{}, {}] } },
  ])

  // The count so far. With the page in euros, sending again must not add a request to it.
  const inDollars = sentWith('negotiations').length
  rewriteAnswers((body) => body.replace("VDC_Locale_Currency = 'USD'", "VDC_Locale_Currency = 'EUR'"))
  await handler.sendOffers({ items, method: 'manual', values, connection })
  expect(sentWith('negotiations')).toHaveLength(inDollars)
})
