/*
 * Runs the Depop handler against a simulated site and checks what it reads, sends and reports.
 * Each test opens its own connection, may set refusals or rewrite answers, then calls the handler
 * and compares the result or error with the listings and requests that the site recorded. The
 * groups follow a seller's path: reading the account, listing, finding and delisting a product,
 * and sending offers to buyers who liked it. A refusal has to be set after the steps that must
 * succeed and before the call it is meant to spoil.
 */
import { range } from 'es-toolkit'
import { lastValueFrom } from 'rxjs'
import { errorMessagesDict, getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import type { Listing } from '#/model/item/Listing'
import type { Refusal } from '../../backend/sites/frame/Refusal'
import { connectToSite, expectPhotosOn, failureOf } from './support/connectToSite'

const { depop: messages, errors, marketplace } = errorMessagesDict
const CREATE = 'POST /api/v2/products/'

const connect = () => connectToSite('depop')

describe('the seller', () => {
  test('is read from either form of the home page, with the carrier of her country', async () => {
    const { account, handler, connection } = await connect()
    // `connect` has already read the user from the first form of the page. This switches the site
    // to the other form, so the second reading covers that one.
    await account.refuse({ kind: 'newHomePage' })
    const { user, extras } = await handler.getUser({ ...connection, countryCode: 'UK' })

    // Spreading the first user demands the same fields from both page forms; only the id is
    // loosened, to any string of digits.
    expect(user).toEqual({
      ...connection.user,
      id: expect.stringMatching(/^\d+$/),
      username: account.username,
    })
    expect(connection.extras).toMatchObject({ currencyCode: 'USD', shippingProviderIDs: ['USPS'] })
    // The country goes in as `UK` and comes back as `gb`, and it changes the currency and the
    // carrier that the first connection had.
    expect(extras).toMatchObject({
      countryCode: 'gb',
      currencyCode: 'GBP',
      shippingProviderIDs: ['MY_HERMES'],
      addressProviders: [{ city: 'London' }],
    })
  })

  test('has each address once, whichever carriers ship from it', async () => {
    const { handler, connection, rewriteAnswers } = await connect()
    // The lookbehind anchors on the start of the providers list, and the lazy match takes the
    // first provider up to its closing `}},`. Writing `$&` twice doubles it, so one address
    // arrives under two providers.
    rewriteAnswers((body) => body.replace(/(?<="shipping_providers":\[)\{.*?\}\},/, '$&$&'))
    const { extras } = await handler.getUser({ ...connection, countryCode: 'US' })
    // Providers keep their duplicate while the address does not. `toMatchObject` compares the
    // length of arrays, so a second address would fail here.
    expect(extras).toMatchObject({
      shippingProviderIDs: ['USPS', 'USPS'],
      addressProviders: [{ id: '4101' }],
    })
  })

  test.each<[Refusal, string]>([
    [{ kind: 'noPayments' }, messages.paymentError],
    [{ kind: 'expiredSession' }, errors.userLoggedOut],
    [{ kind: 'homePageWithoutData' }, messages.parseUserCredentials],
    [{ kind: 'garbledAnswer', request: 'GET / ' }, errors.unexpectedRequestResponse],
    [{ kind: 'garbledAnswer', request: 'shipping-preferences' }, errors.unexpectedRequestResponse],
    [{ kind: 'challenge' }, marketplace.challenge('depop')],
  ])('cannot connect against %j', async (refusal, message) => {
    // Connecting comes before the refusal, so only the second reading of the user meets it.
    const { account, handler, connection } = await connect()
    await account.refuse(refusal)
    expect(await failureOf(handler.getUser({ ...connection, countryCode: 'US' }))).toMatchObject({ message })
  })
})

describe('listing', () => {
  test('the first eight photos go up in order, and the item keeps the number', async () => {
    const { item, list, liveListings } = await connect()
    const dress = item({}, 10)
    const { listedID, listingURL } = await list(dress)

    await expectPhotosOn(listingURL, dress.generalDetails.images.slice(0, 8))
    const [product] = await liveListings()
    // The listing address ends in the slug, so its last path segment is compared with the slug
    // that the site holds.
    expect([listedID, listingURL.split('/').at(-1)]).toEqual([product?.id, product?.slug])
  })

  test("the record holds the listing's tags and the attributes of its own category alone", async () => {
    const { item, list, liveListings } = await connect()
    const { overrides, categorySpecifics } = item().listings.depop
    // Any falsy value becomes undefined, so that `category && ...` below yields either a whole
    // category or undefined.
    const category = overrides.categoryV2 || undefined
    await list(
      item({
        overrides: {
          description: 'A dress',
          tags: ['#a', 'b c', 'd', 'e', 'f', 'g'],
          brand: 'unheard-of',
          // As it was stored before categories had size sets.
          categoryV2: category && { ...category, extras: {} },
        },
        marketplaceSpecifics: { nationalShippingCost: '5.50', internationalShippingCost: '0', age: ['90s'] },
        categorySpecifics: {
          ...categorySpecifics,
          [`${category?.id}_attribute_pattern`]: 'floral',
          [`${category?.id}_attribute_season`]: [],
          [`${category?.id}2_attribute_material`]: ['wool'],
        },
      }),
    )

    const sent = (await liveListings())[0]?.sent
    // Six tags go in and five come out: `#a` keeps its single hash, `b c` closes up to `#bc`, and
    // `g` is dropped. A cost of `5.50` is sent as `5.5`, and a cost of `0` is still sent rather
    // than taken for a missing one.
    expect(sent).toMatchObject({
      description: 'A dress #a #bc #d #e #f',
      nationalShippingCost: '5.5',
      internationalShippingCost: '0',
      age: ['90s'],
      gender: 'female',
      variantSetId: expect.any(Number),
    })
    // Of the three attributes given, the pattern goes from a string to a list of one, and the
    // empty season is left out. The material belongs to the category's id with a `2` appended,
    // which a check on the bare id as prefix would let through.
    expect(sent).toHaveProperty('attributes', { pattern: ['floral'] })
    // The brand `unheard-of` is left off rather than sent as text. The quantity is absent because
    // a variant set is sent, and Depop accepts only one of the two.
    for (const absent of ['brand', 'style', 'quantity']) expect(sent).not.toHaveProperty(absent)
  })

  test.each<[string, Partial<Listing<'depop'>>, string]>([
    ['no location', { marketplaceSpecifics: { location: undefined } }, messages.invalidLocation],
    ['no category', { overrides: { categoryV2: undefined } }, messages.depopItemWithoutCategory],
  ])('with %s nothing is uploaded', async (_, listing, message) => {
    const { item, list, sentWith } = await connect()
    expect(await failureOf(list(item(listing)))).toMatchObject({ message })
    // No picture request at all shows that these checks run before the first upload.
    expect(sentWith('pictures')).toEqual([])
  })

  // A row holds a change to the listing, the refusals to set and the message to expect. Rows with
  // no refusals fail because of the listing itself: a price of 10001, for example, is one dollar
  // over the limit that its message names.
  test.each<[string, Partial<Listing<'depop'>>, Refusal[], string]>([
    ['a missing size', { categorySpecifics: {} }, [], errorMessagesDict.item.formValidationText],
    [
      'too high a price',
      { overrides: { price: '10001' } },
      [],
      'The price is too high. The most is $10,000.00.',
    ],
    ['an error in the variants', {}, [{ kind: 'variantError' }], messages.categorySpecificsMissing],
    [
      'any other refusal',
      {},
      [{ kind: 'validationError', request: CREATE, detail: 'No dresses' }],
      'No dresses',
    ],
    ['a refused picture', {}, [{ kind: 'validationError', request: 'pictures' }], messages.setImageError],
    ['a photo that the storage refuses', {}, [{ kind: 'refusedPhoto' }], messages.setImageError],
    ['a challenge at the pictures', {}, [{ kind: 'challenge' }], marketplace.challenge('depop')],
    [
      'a redirect at the pictures',
      {},
      [{ kind: 'loginRedirect' }],
      getMarketplaceConnectionExpiredError('depop'),
    ],
  ])('%s is told, and nothing is listed', async (_, listing, refusals, message) => {
    const { account, item, list, liveListings } = await connect()
    await account.refuse(...refusals)
    expect(await failureOf(list(item(listing)))).toMatchObject({ message })
    // The photos may already be uploaded when the refusal comes, so the site is asked whether a
    // product was made all the same.
    expect(await liveListings()).toEqual([])
  })

  test('a refused size set leads to one more request, with the quantity in its place', async () => {
    const { account, item, list, liveListings, sentWith } = await connect()
    await account.refuse({ kind: 'variantSetRetired' })
    await list(item({ overrides: { quantity: '3' } }))
    expect(await liveListings()).toMatchObject([{ sent: { quantity: 3 } }])
    // One request went out with the size set and was refused, and the second carried the quantity
    // of 3 instead.
    expect(sentWith(CREATE)).toHaveLength(2)

    const detail = 'Only one between quantity and variant_set can be defined'
    await account.refuse({ kind: 'validationError', request: CREATE, detail })
    expect(await failureOf(list())).toMatchObject({ message: detail })
    // The count runs over the whole test: two requests for the first listing and two for this one.
    // After its one further attempt the handler gives up and passes on the site's own text.
    expect(sentWith(CREATE)).toHaveLength(4)
  })

  test('the quantity is no field of the category', async () => {
    const { handler, item } = await connect()
    const fields = Object.keys((await handler.getCategorySpecifics({ listing: item().listings.depop })) ?? {})
    // This check gives the next one its worth, since an empty set of fields would also contain no
    // `quantity`.
    expect(fields).toContain('size')
    expect(fields).not.toContain('quantity')
  })
})

describe('a listed product', () => {
  test.each<[Refusal, string]>([
    [{ kind: 'listingNotFound' }, errorMessagesDict.delist.itemNotFound],
    [{ kind: 'validationError', detail: 'A buyer is paying' }, 'A buyer is paying'],
    [{ kind: 'challenge' }, marketplace.challenge('depop')],
  ])('is not delisted against %j', async (refusal, message) => {
    const { account, list, delist } = await connect()
    const { listedID } = await list()
    // The product is listed before the refusal is set, so that it meets the delisting and not the
    // listing.
    await account.refuse(refusal)
    expect(await failureOf(delist(listedID))).toMatchObject({ message })
  })

  test('is found by its address, for as long as Depop names its number', async () => {
    const { handler, connection, list, delist, answerNext } = await connect()
    const { listedID, listingURL } = await list()
    // Wraps the lookup so that just the address varies between the calls below.
    const find = (url: string) =>
      handler.getMarkAsListedData({ ...connection, countryCode: 'US', listingURL: url })
    const bad = { message: messages.badListingUrl }

    // A trailing slash and a query, as a shared link may carry, must not hinder the lookup.
    expect(await find(`${listingURL}/?ref=share`)).toMatchObject({ listingID: listedID })
    expect(await failureOf(find('https://elsewhere.example/products/dress'))).toMatchObject(bad)
    // The next answer has a slug but no id. Without the id there is nothing to mark as listed, so
    // the address counts as bad.
    answerNext(Response.json({ slug: 'dress' }))
    expect(await failureOf(find(listingURL))).toMatchObject(bad)

    // Once delisted, the product can be neither found by the address that worked above nor
    // delisted a second time.
    await delist(listedID)
    expect(await failureOf(find(listingURL))).toMatchObject(bad)
    expect(await failureOf(delist(listedID))).toMatchObject({
      message: errorMessagesDict.delist.itemNotFound,
    })
  })
})

describe('offers', () => {
  // Lists one product, marks it as listed and adds the likes one after another. The returned
  // `page` reads the eligible items, from the start or from a given cursor.
  async function likedBy(buyers: string[]) {
    const site = await connect()
    const { listedID } = await site.list()
    await site.markListed(listedID)
    for (const buyer of buyers) await site.account.like(listedID, buyer)
    const page = (cursor?: string) =>
      lastValueFrom(site.handler.getEligibleItemsToOffer({ connection: site.connection, cursor }))
    return { ...site, page }
  }

  test('each buyer gets one, a refused buyer stops nobody, and only she comes up again', async () => {
    const { account, handler, connection, page, liveListings } = await likedBy(['ann', 'bo', 'cy'])
    const { data: items } = await page()
    // Bo's id is known only from the page just read, and the refusal needs it to pick out the
    // request for that one buyer.
    const refused = items[0]?.offersTo.find(({ username }) => username === 'bo')
    await account.refuse({ kind: 'validationError', request: `:${refused?.id}`, detail: 'Bo is away' })

    const values = { countryCode: 'US', percentageOff: 10 }
    // Results are grouped by outcome, not by buyer: the one item comes back twice, first with the
    // two buyers who got an offer, then with Bo and the reason.
    expect(await handler.sendOffers({ items, values, method: 'manual', connection })).toMatchObject([
      { status: 'SENT', item: { offersTo: [{}, {}] } },
      { status: 'ERROR', error: 'Bo is away', item: { offersTo: [refused] } },
    ])
    // Ten percent off $38.00 is $34.20.
    expect((await liveListings())[0]?.offers).toMatchObject([{ price: '$34.20' }, { price: '$34.20' }])
    // The item still counts three likes, but buyers with an offer are no longer eligible, which
    // leaves Bo.
    expect((await page()).data).toMatchObject([{ likes: 3, offersTo: [refused] }])
  })

  test('an answer that cannot be read is no sent offer', async () => {
    const { account, handler, connection, page } = await likedBy(['ann'])
    const { data: items } = await page()
    // Set after the page is read, so that it spoils the answer to the offer and not the list of
    // likes.
    await account.refuse({ kind: 'garbledAnswer' })
    const values = { countryCode: 'US', percentageOff: 10 }
    expect(await handler.sendOffers({ items, values, method: 'manual', connection })).toMatchObject([
      { status: 'ERROR' },
    ])
  })

  test('likes come page by page, and the price is asked without the token', async () => {
    // With 20 likes to a page, 21 is the smallest number that needs a second page: 20 and then 1.
    const { page, sentWith } = await likedBy(range(21).map((index) => `buyer${index}`))
    const first = await page()
    const second = await page(first.meta.cursor)

    expect([first, second].map(({ data, meta }) => [data[0]?.offersTo.length, meta.hasMoreItems])).toEqual([
      [20, true],
      [1, false],
    ])
    // Reading two pages makes two price requests, and undefined for each means that no
    // authorization header was sent.
    expect(sentWith('by-id').map(({ headers }) => headers.authorization)).toEqual([undefined, undefined])
  })

  test('a buyer who liked twice is one buyer, and a discounted price is the price on Depop', async () => {
    const { page, rewriteAnswers } = await likedBy(['ann', 'bo'])
    // Giving both senders the id 7 makes ann and bo one buyer. The second replacement puts a
    // discounted price before the normal one, which `$&` keeps, so 38 and 30 must come out as
    // separate prices.
    rewriteAnswers((body) =>
      body
        .replace(/"sender":\{"id":\d+/g, '"sender":{"id":7')
        .replace('"priceAmount"', '"discountedPriceAmount":"30.00",$&'),
    )
    expect((await page()).data).toMatchObject([{ offersTo: [{ id: '7' }], price: 38, marketplacePrice: 30 }])
  })

  test('an unreadable product is left out, but a rate limit fails the page', async () => {
    const { account, page } = await likedBy(['ann'])
    // The same request is spoiled in two ways. A garbled product drops out and leaves an empty
    // page, whereas a rate limit must reject, or it would look as if nobody had liked anything.
    await account.refuse({ kind: 'garbledAnswer', request: 'by-id' })
    expect((await page()).data).toEqual([])
    await account.refuse({ kind: 'rateLimit', request: 'by-id' })
    expect(await failureOf(page())).toMatchObject({ message: marketplace.rateLimit('depop') })
  })
})
