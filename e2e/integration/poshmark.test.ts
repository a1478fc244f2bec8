/*
 * Drives listing, delisting, log-in checks, shipping discounts and offers for Poshmark against a
 * simulated site, and compares what the caller gets with what the site then holds. Each test opens
 * its own connection and account through connectToSite, so listings do not carry over between
 * tests. Failures are prepared with account.refuse or answerNext before the call they should hit,
 * and failureOf turns the expected rejection into an error and a message to compare.
 */
import { lastValueFrom } from 'rxjs'
import { errorMessagesDict as messages } from '#/core/errors/errorMessagesDict'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { PoshmarkUserNotLoggedInError } from '#/marketplaces/adapters/poshmark/PoshmarkUserNotLoggedInError'
import { getDiscountShipping, poshmarkAPI } from '#/marketplaces/adapters/poshmark/shippingDiscounts'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import { categoryAt } from '../../backend/catalogue/categories'
import type { Refusal } from '../../backend/sites/frame/Refusal'
import { connectToSite, expectPhotosOn, failureOf, openPage } from './support/connectToSite'

const EXPIRED = 'Your Poshmark connection has expired. Please reconnect your account and try again.'
/**
 * The update is picked out by a key in its body, because its path is also the beginning of the
 * publish path.
 */
const UPDATE = '"pictures"'
const PUBLISH = '/status/published'

const dresses = categoryAt('Women > Dresses > Midi Dresses', 'poshmark')
/**
 * The keys contain the ID of the dresses category, so these sizes only mean something on an item
 * in that category.
 */
const sized = (size: string, scale: string) => ({
  categorySpecifics: { [`${dresses.id}_size`]: size, [`${dresses.id}_size_scale`]: scale },
})
const refusedWith = (detail: string, request?: string): Refusal => ({
  kind: 'validationError',
  detail,
  request,
})

test('an item with 17 photos takes one draft, 16 uploads, one update and one publish', async () => {
  const { item, list, sent, account } = await connectToSite('poshmark')
  const dress = item(
    {
      overrides: { price: '25', quantity: '3', secondaryColor: 't_White', tags: ['a', 'b', 'c', 'd'] },
      marketplaceSpecifics: { otherInfo: 'Top shelf' },
      ...sized('size-M', 'standard'),
    },
    17,
  )
  // Empties the array in place, because the site helper goes on adding to this same array. The
  // requests made while connecting would otherwise count as part of the listing.
  sent.length = 0

  const { listedID, listingURL } = await list(dress)

  expect(listingURL).toBe(`${marketplaceOrigins.poshmark}/listing/${listedID}`)
  // An ID of 12 or more hex digits becomes "id", which makes the paths comparable between runs.
  // Only the first match in a path is replaced, and these paths hold one each.
  expect(
    sent.map(({ method, url }) => `${method} ${new URL(url).pathname.replace(/\/[\da-f]{12,}/, '/id')}`),
  ).toEqual([
    'POST /vm-rest/users/id/posts',
    ...Array(16).fill('POST /api/posts/id/media/scratch'),
    'POST /vm-rest/posts/id',
    'PUT /vm-rest/posts/id/status/published',
  ])
  // The fourth tag is dropped, size-M on the standard scale comes out as M, and t_White as White.
  expect(await account.listings()).toMatchObject([
    {
      price: '$25.00',
      size: 'M',
      details: {
        Quantity: '3',
        Color: 'Green, White',
        'Style tags': 'a, b, c',
        Category: dresses.displayPath.join(' > '),
      },
      sent: { seller_private_info: { sku: 'DRS-0307', other_info: 'Top shelf' } },
    },
  ])
  await expectPhotosOn(listingURL, dress.generalDetails.images.slice(0, 16))
})

test('a size is the seller’s own words, one size where the category has none, and never a guess', async () => {
  const { item, list, account } = await connectToSite('poshmark')

  await list(item(sized('Fits like 7½', 'customSize')))
  await list(item({ overrides: { categoryV2: categoryAt('Women > Bags > Satchels', 'poshmark') } }))
  // A standard size that the category does not offer must fail instead of being swapped for a
  // similar one. The two entries expected below also show that this attempt left no listing
  // behind.
  const { message } = await failureOf(list(item(sized('gone', 'standard'))))

  expect(message).toBe(messages.list.sizeNotOffered('poshmark'))
  expect((await account.listings()).map(({ size }) => size)).toEqual(['Fits like 7½', 'One Size'])
})

test('a refused listing gives its message, and nothing is for sale', async () => {
  const { list, account, liveListings } = await connectToSite('poshmark')
  // A refusal without a request is not tied to a step. The same kind can need a different message
  // at each step: a garbled answer means a missing listing ID when the draft is created, a failed
  // upload for a photo, and an unexpected response for the update. A detail written as a sentence
  // is passed on word for word, while a code such as NotFoundError is not shown to the seller.
  const cases: [Refusal, string][] = [
    [{ kind: 'rateLimit' }, messages.marketplace.rateLimit('poshmark')],
    [{ kind: 'rateLimit', request: '/media' }, messages.marketplace.rateLimit('poshmark')],
    [{ kind: 'challenge', request: PUBLISH }, messages.marketplace.challenge('poshmark')],
    [{ kind: 'refusedPhoto' }, messages.image.uploading],
    [{ kind: 'garbledAnswer', request: '/users/' }, messages.poshmark.listingId],
    [{ kind: 'garbledAnswer', request: '/media' }, messages.image.uploading],
    [{ kind: 'garbledAnswer', request: UPDATE }, messages.errors.unexpectedRequestResponse],
    [{ kind: 'noAnswer', request: '/media' }, messages.image.uploading],
    [{ kind: 'noAnswer', request: UPDATE }, messages.networkError],
    [refusedWith('ProfilePhoneRequiredError', PUBLISH), messages.poshmark.phoneOrEmailVerificationLink],
    [refusedWith('InternalError', PUBLISH), messages.poshmark.internalError],
    [refusedWith('This brand is not allowed.', UPDATE), 'This brand is not allowed.'],
    [refusedWith('NotFoundError', UPDATE), messages.unhandled],
    [refusedWith('NotFoundError', PUBLISH), messages.unhandled],
    [{ kind: 'expiredSession', request: '/media' }, EXPIRED],
    [{ kind: 'loginRedirect', request: PUBLISH }, EXPIRED],
  ]
  for (const [refusal, expected] of cases) {
    await account.refuse(refusal)
    // The refusal stands on both sides so that a failed comparison names the case it came from.
    expect([refusal, (await failureOf(list())).message]).toEqual([refusal, expected])
  }
  // Several of these refusals come after the draft has been created, so the check is for listings
  // on sale and not for an empty account.
  expect(await liveListings()).toEqual([])
})

test('delisting passes on a refusal, and takes a post that is gone for done', async () => {
  const { list, delist, account, connection } = await connectToSite('poshmark')
  // Without a known token it is read from the create page.
  connection.extras = {}
  const { listedID, listingURL } = await list()

  await account.refuse(refusedWith('This listing has an active offer.'))
  expect((await failureOf(delist(listedID))).message).toBe('This listing has an active offer.')
  // The page must still open, since a refused delisting leaves the post up.
  expect((await openPage(listingURL)).status).toBe(200)

  // Called without a refusal, this lets the site answer normally again.
  await account.refuse()
  await delist(listedID)
  // The post is already gone by now, and this second call must still resolve, so that repeating a
  // delisting does no harm.
  await delist(listedID)
})

test('neither an error of an unknown shape nor a page missing after a redirect is a delisting', async () => {
  const { delist, answerNext } = await connectToSite('poshmark')

  // The answer has status 200 and its error is a plain string, so neither the status nor a missing
  // error object may be taken for success.
  answerNext(Response.json({ error: 'Not allowed' }))
  await failureOf(delist('p1'))
  // A missing post counts as delisted, but here the missing page is reached through a redirect and
  // says nothing about the post itself.
  answerNext(new Response(null, { status: 302, headers: { location: '/gone' } }))
  await failureOf(delist('p1'))
})

test('only a page without a session token says that the seller is logged out', async () => {
  const { handler, connection, account } = await connectToSite('poshmark')
  const getUser = () => failureOf(handler.getUser({ ...connection, countryCode: 'US' }))
  expect(connection).toMatchObject({
    user: { username: account.username },
    extras: { hasBoutiqueCertification: false },
  })

  // None of these answers tells whether the seller is logged in. Treating one as a log-out would
  // ask for a needless reconnection, so each must give another error, and one with a message of
  // its own.
  for (const kind of ['rateLimit', 'challenge', 'botProtection', 'garbledAnswer', 'noAnswer'] as const) {
    await account.refuse({ kind })
    const { error, message } = await getUser()
    expect(error).not.toBeInstanceOf(MarketplaceUserNotLoggedInError)
    expect(message).not.toBe(messages.unhandled)
  }
  await account.refuse({ kind: 'expiredSession' })
  expect((await getUser()).error).toBeInstanceOf(PoshmarkUserNotLoggedInError)
})

test('shipping discounts follow the price, and all look-ups share one draft', async () => {
  const { connection, account } = await connectToSite('poshmark')

  // Both look-ups start together, before a draft exists, so the sharing has to hold even while the
  // first draft is still being created.
  const [cheap, dear] = await Promise.all(
    ['8', '40'].map((listingPrice) => getDiscountShipping(connection, listingPrice)),
  )

  // The third option, free shipping, is disabled at a price of 8 and available at 40.
  expect(cheap?.options.map(({ disabled }) => disabled)).toEqual([false, false, true])
  expect(dear?.options[2]).toMatchObject({
    label: 'FREE Shipping',
    disabled: false,
    amount: { value: '7.97' },
  })
  expect(await account.listings()).toHaveLength(1)
  expect(await poshmarkAPI.getOfferDiscountShipping(connection)).toMatchObject({
    options: { length: 3 },
    shippingDiscountMessage: 'Buyers like a shipping discount. Its cost comes out of your earnings.',
  })

  await account.refuse({ kind: 'expiredSession' })
  expect((await failureOf(poshmarkAPI.getOfferDiscountShipping(connection))).message).toBe(
    messages.poshmark.connectionExpired,
  )
})

test('the likers of an inventory item get one offer in whole dollars', async () => {
  const { handler, connection, account, item, list, markListed, rewriteAnswers } =
    await connectToSite('poshmark')
  const { listedID } = await list(item({ overrides: { price: '19' } }))
  // This listing is on the site but is never marked as listed in the inventory, so the like it
  // gets below must not produce an item to offer on.
  const stranger = await list()
  await markListed(listedID)
  for (const buyer of ['ann', 'bo']) await account.like(listedID, buyer)
  await account.like(stranger.listedID, 'cy')

  const { data: items, meta } = await lastValueFrom(handler.getEligibleItemsToOffer({ connection }))
  expect(items).toMatchObject([{ itemId: 'demo_dress', likes: 2, price: 38, marketplacePrice: 19 }])
  expect(meta.hasMoreItems).toBe(false)

  // A feed without prices has them looked up in the closet.
  rewriteAnswers((body) => (body.includes('"liker"') ? body.replaceAll('price_amount', 'unknown') : body))
  const lookedUp = await lastValueFrom(handler.getEligibleItemsToOffer({ connection }))
  expect(lookedUp.data).toMatchObject([{ marketplacePrice: 19 }])

  const offer = (offerPriceBasedOn: 'marketplacePrice' | 'tralixPrice') => {
    const values = {
      countryCode: 'US',
      percentageOff: 11,
      offerPriceBasedOn,
      discountShipping: '5ff7647a5d29bbebfa25f9d2',
    }
    return handler.sendOffers({ items, method: 'manual', values, connection })
  }
  // The discount is taken from the inventory price of 38: 11% off leaves 33.82, far above 17.10,
  // which is 10% below the listing price of 19. The refusal is reported as the item's result and
  // does not reject the call.
  expect(await offer('tralixPrice')).toMatchObject([
    { status: 'ERROR', error: 'An offer must be at least 10% below the listing price.' },
  ])
  // Based on the listing price, 19 less 11% is 16.91, which is cut down to 16 whole dollars;
  // rounding to the nearest would give 17.
  expect(await offer('marketplacePrice')).toMatchObject([
    { status: 'SENT', offer: { offerPrice: 16, fee: 20 } },
  ])
  // The exact comparison also shows that the attempt with the too high price sent nothing to the
  // likers.
  expect((await account.listings())[0]?.offers).toEqual(
    ['ann', 'bo'].map((buyer) => ({ buyer, price: '$16.00', note: 'FREE Shipping' })),
  )

  await account.refuse({ kind: 'expiredSession' })
  // An expired session concerns the whole connection, so the call itself rejects instead of
  // returning an ERROR result for each item.
  await expect(offer('marketplacePrice')).rejects.toThrow(PoshmarkUserNotLoggedInError)
})
