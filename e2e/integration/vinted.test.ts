/*
 * Exercises the Vinted handler through sign-in, listing, photo upload, package sizes and
 * delisting, and checks both what the caller is told and what the site received. Each test opens
 * its own connection with connectToSite. Where a bad answer is wanted, it is arranged through
 * account.refuse, answerNext or rewriteAnswers before the call that should meet it. Outcomes are
 * then read from account.listings() and from the recorded requests in sent and sentWith, while
 * failureOf supplies the message and error of a call that must reject.
 */
import {
  getMarketplaceConnectionExpiredError,
  errorMessagesDict as messages,
} from '#/core/errors/errorMessagesDict'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { fetchPackageSizes } from '#/marketplaces/adapters/vinted/fetchPackageSizes'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import type { Listing } from '#/model/item/Listing'
import type { CategorySpecificsV1 } from '#/model/taxonomy/categorySpecifics'
import { brandByNumber } from '../../backend/catalogue/brands'
import { categoryAt } from '../../backend/catalogue/categories'
import type { Refusal } from '../../backend/sites/frame/Refusal'
import { vintedFields } from '../../backend/sites/vinted/vintedFields'
import { connectToSite, expectPhotosOn, failureOf } from './support/connectToSite'

// Waits made through es-toolkit's delay end at once, and the rest of the library stays real. Jest
// lifts this call above the imports, so modules loaded by them get the replaced delay too.
jest.mock('es-toolkit', () => ({ ...jest.requireActual('es-toolkit'), delay: async () => undefined }))

const EXPIRED = getMarketplaceConnectionExpiredError('vinted')
const PHOTOS = 'POST /api/v2/photos'
const BRANDS = 'GET /api/v2/brands'
/**
 * The closing space ends the path: a longer one such as "POST /api/v2/items/7/delete" does not
 * contain this text.
 */
const CREATE = 'POST /api/v2/items '
const DELETE = '/delete'
/**
 * The cast lets a bare brand entry pass for full category specifics. Passing {} instead stands for
 * a category without brands.
 */
const WITH_BRAND = { brand: { id: 'brand' } } as unknown as CategorySpecificsV1

/** The demo dress's listing, filed in a category with these answers; an option is given by its name. */
function filedIn(path: string, answers: Record<string, string | string[]>): Partial<Listing<'vinted'>> {
  const categoryV2 = categoryAt(path, 'vinted')
  const fields = vintedFields(categoryV2.id)
  // The package size comes first in the spread, so a row may override it with its own
  // packageSizeId.
  const entries = Object.entries({ packageSizeId: '1', ...answers }).map(([id, answer]) => {
    // An option's name becomes its id. Free text such as "50 cm" has no matching option and is
    // kept as written.
    const stored = (name: string) => fields[id]?.options?.[name]?.id ?? name
    // Keys carry the category id in front, so an answer belongs to one category: "size" in
    // category 12 would be stored as "12_size". A list of answers is translated item by item.
    return [`${categoryV2.id}_${id}`, Array.isArray(answer) ? answer.map(stored) : stored(answer)]
  })
  return { overrides: { categoryV2 }, categorySpecifics: Object.fromEntries(entries) }
}

describe('the account', () => {
  test('both forms of the page tell the same', async () => {
    const { handler, connection, account } = await connectToSite('vinted')
    const { user, extras } = connection
    expect(user).toMatchObject({ id: expect.any(String), username: account.username })

    // The connection above was made from the ordinary page. Asking again after this must give an
    // equal user and equal extras, whichever form the page takes.
    await account.refuse({ kind: 'streamedPage' })
    expect(await handler.getUser({ ...connection, countryCode: 'US' })).toEqual({ user, extras })
  })

  test('it is British unless the page says otherwise, and its token may stand in the initial state', async () => {
    const { handler, connection, answerNext } = await connectToSite('vinted')
    const user = { id: 7, login: 'ada', email: 'ada@example.com', anon_id: 'anon', country_code: null }
    // The state is a JSON string inside the page's own JSON, so it is stringified here and once
    // more below. A reader has to parse twice to reach the user and the token.
    const initialState = JSON.stringify({ session: { user }, 'next-env': { CSRF_TOKEN: 'token' } })
    answerNext(
      new Response(
        `<script id="__NEXT_DATA__">${JSON.stringify({ props: { pageProps: { initialState } } })}</script>`,
      ),
    )

    const { extras } = await handler.getUser({ ...connection, countryCode: 'UK' })
    expect(extras).toEqual({ csrf: 'token', countryCode: 'UK', currencyCode: 'GBP', anonId: 'anon' })
  })

  // Each row gives a change to the page and a text that the error's context must contain. The
  // country is matched with backslashes before its quotes because it stands in JSON that is itself
  // inside a string.
  test.each<[string, (page: string) => string, string]>([
    ['without the account', (page) => page.replace('__NEXT_DATA__', 'other'), ''],
    ['without a token', (page) => page.replace('CSRF_TOKEN', 'OTHER'), ''],
    [
      'of another country',
      (page) => page.replace('\\"UK\\"', '\\"FR\\"'),
      messages.vinted.notSupportedCountry,
    ],
  ])('a page %s is a failure, and not a log-out', async (_, change, reason) => {
    const { handler, connection, rewriteAnswers } = await connectToSite('vinted')
    rewriteAnswers(change)
    const { error, message } = await failureOf(handler.getUser({ ...connection, countryCode: 'UK' }))
    expect(message).toBe(messages.errors.userLoggedOut)
    // The seller reads the logged-out message, but the error must not be of the logged-out class,
    // so code that tests for that class will not take an unreadable page for an ended session.
    expect(error).not.toBeInstanceOf(MarketplaceUserNotLoggedInError)
    expect(error).toMatchObject({ ctx: { errorMessages: expect.stringContaining(reason) } })
  })

  test('an American account without a stored token lists on its own site', async () => {
    const { handler, connection, item, account } = await connectToSite('vinted')
    // Frozen extras make a write to them throw in strict code, so a token found while listing
    // cannot be kept here, and the second call starts from the same values as the first.
    const extras = Object.freeze({ ...connection.extras, csrf: '', countryCode: 'US', currencyCode: 'USD' })
    const list = () => handler.list({ ...connection, extras, item: item() })

    expect((await list()).listingURL).toContain(marketplaceOrigins['vinted-us'])
    // The first listing succeeded, so this failure shows that the page is read again for the next
    // one and that no earlier token is reused.
    await account.refuse({ kind: 'changedPage' })
    expect((await failureOf(list())).message).toBe(messages.vinted.parseUserCredentials)
  })
})

// Each row holds a category, the seller's answers by option name, and the part of the listing that
// must arrive. The values change shape on the way: two materials become "Silk, Linen", the text
// "true" becomes a boolean, and the ISBN loses its hyphens. The measurements "50 cm" and "20,5"
// are expected to go out as null.
test.each<[string, Record<string, string | string[]>, object]>([
  [
    'Women > Tops > Blouses',
    { size: 'UK 12', material: ['Silk', 'Linen'], width: '50 cm', length: '20,5' },
    {
      size: 'UK 12',
      details: { Material: 'Silk, Linen' },
      sent: { measurement_width: null, measurement_length: null },
    },
  ],
  [
    'Women > Shoes > Boots',
    { size: 'UK 7.5' },
    { size: 'UK 7.5', sent: { item_attributes: [], is_unisex: false } },
  ],
  ['Women > Accessories > Hats', { unisex_catalog: 'true' }, { sent: { is_unisex: true, size_id: null } }],
  [
    'Books & Media > Fiction Books > Mystery',
    { isbn: '978-0-00-000000-2' },
    { details: { ISBN: '9780000000002' } },
  ],
  [
    'Electronics > Video Games > Consoles',
    { video_game_platform: 'PC', video_game_rating: 'PEGI 12' },
    { details: { Platform: 'PC', 'Content Rating': 'PEGI 12' } },
  ],
])('the answers in %s arrive', async (path, answers, listing) => {
  const { item, list, account } = await connectToSite('vinted')
  await list(item(filedIn(path, answers)))
  // toMatchObject ignores extra fields inside a listing but not extra array entries, so this also
  // proves that exactly one listing was made.
  expect(await account.listings()).toMatchObject([listing])
})

describe('the brand', () => {
  const idOf = (name: string) => Number(brandByNumber(name))

  // The last column counts brand searches at Vinted. A catalogue brand needs none, an unknown one
  // costs a single search and still goes out by name with a null id, and a category without brands
  // sends no name and does not search.
  test.each<[string, string, CategorySpecificsV1, object, number]>([
    [
      'of the catalogue',
      brandByNumber('Northline'),
      WITH_BRAND,
      { brand: 'Northline', brand_id: idOf('Northline') },
      0,
    ],
    ['that nobody knows', 'Nan & Me', WITH_BRAND, { brand: 'Nan & Me', brand_id: null }, 1],
    ['in a category without brands', 'Nan & Me', {}, { brand: null, brand_id: 1 }, 0],
  ])('%s', async (_, brand, categorySpecifics, sent, searches) => {
    const { handler, connection, item, account, sentWith } = await connectToSite('vinted')
    // The specifics are passed beside the item, because it is they that decide whether the
    // category takes a brand at all.
    await handler.list({ ...connection, item: item({ overrides: { brand } }), categorySpecifics })
    expect(await account.listings()).toMatchObject([{ sent }])
    expect(sentWith(BRANDS)).toHaveLength(searches)
  })

  test('that only Vinted knows is sought there until it has been registered', async () => {
    const { handler, connection, context, item, account, sentWith } = await connectToSite('vinted')
    // Just the first post fails; later ones reach the real method again. The first listing must go
    // through regardless, since three are expected below.
    jest.spyOn(context.apiClient, 'post').mockRejectedValueOnce(new Error('The catalogue is down'))
    // The spellings differ in case alone and are listed one after another. The first searches but
    // its post fails, the second searches again, and the third finds the brand registered: two
    // searches for three listings, all sent under Vinted's own spelling.
    for (const brand of ['PENNINE & PEAK', 'pennine & peak', 'Pennine & Peak'])
      await handler.list({
        ...connection,
        item: item({ overrides: { brand } }),
        categorySpecifics: WITH_BRAND,
      })

    const sent = { brand: 'Pennine & Peak', brand_id: idOf('Pennine & Peak') }
    expect(await account.listings()).toMatchObject([{ sent }, { sent }, { sent }])
    expect(sentWith(BRANDS)).toHaveLength(2)
  })
})

test('photos go four at a time, and keep their order when some are refused at first', async () => {
  const { context, item, list, account, sentWith } = await connectToSite('vinted')
  // The real method is taken before the spy replaces it; looked up later, it would be the spy
  // calling itself.
  const upload = context.uploadImageFetch
  // A gate that holds uploads until four are open together. With fewer in parallel it would never
  // open and the test would time out; with more, mostOpen would pass four.
  const fourOpen = Promise.withResolvers<void>()
  let open = 0
  let mostOpen = 0
  jest.spyOn(context, 'uploadImageFetch').mockImplementation(async (...request) => {
    mostOpen = Math.max(mostOpen, ++open)
    if (open === 4) fourOpen.resolve()
    await fourOpen.promise
    // The count falls on failure as well as success, so a refused photo does not keep its place
    // occupied.
    return upload(...request).finally(() => open--)
  })
  await account.refuse({ kind: 'refusedPhoto', times: 2 })
  const dress = item({}, 7)

  await expectPhotosOn((await list(dress)).listingURL, dress.generalDetails.images)
  // Seven photos and two refusals that are sent again make nine requests.
  expect([mostOpen, sentWith(PHOTOS).length]).toEqual([4, 9])
})

// The last column says how often the request goes out. Refused photos, garbled answers and outages
// during upload are tried three times. Two-factor, rate limit and challenge answers stop at the
// first, and so does an outage while searching brands or creating the item.
test.each<[kind: string, request: string, message: string, timesSent: number]>([
  ['refusedPhoto', PHOTOS, 'There was an error uploading the images.', 3],
  ['garbledAnswer', PHOTOS, 'There was an error uploading the images.', 3],
  ['outage', PHOTOS, messages.vinted.cloudFlare, 3],
  ['twoFactor', PHOTOS, messages.vinted.twoFactorAuthentication, 1],
  ['rateLimit', PHOTOS, messages.vinted.rateLimitExceeded, 1],
  ['challenge', PHOTOS, messages.marketplace.challenge('vinted'), 1],
  ['outage', BRANDS, messages.vinted.cloudFlare, 1],
  ['loginRedirect', BRANDS, EXPIRED, 1],
  ['twoFactor', CREATE, messages.vinted.twoFactorAuthentication, 1],
  ['accessDenied', CREATE, messages.vinted.accessDenied, 1],
  ['outage', CREATE, messages.timeout, 1],
])('%s at "%s" lists nothing and says why', async (kind, request, message, timesSent) => {
  const { handler, connection, item, account, sentWith } = await connectToSite('vinted')
  await account.refuse({ kind, request })
  // The catalogue does not know this brand, so listing has to search for it. With a known brand
  // the rows that refuse the search would have nothing to refuse.
  const dress = item({ overrides: { brand: 'Nan & Me' } })

  const failure = await failureOf(handler.list({ ...connection, item: dress, categorySpecifics: WITH_BRAND }))
  // Message, count and listings are compared in one go, so a mismatch shows all three together.
  expect([failure.message, sentWith(request).length, await account.listings()]).toEqual([
    message,
    timesSent,
    [],
  ])
})

test("field errors reach the seller in Vinted's words", async () => {
  const { item, list } = await connectToSite('vinted')
  // Both fields are out of range, a title of 101 characters against 100 and a price of 0.5 against
  // 1, to show that the errors are joined into one message.
  const { message } = await failureOf(list(item({ overrides: { price: '0.5', title: 'x'.repeat(101) } })))
  expect(message).toBe('Title must be at most 100 characters, Price must be greater than or equal to 1')
})

// The answer column has three forms: a Response is given as it stands, a Refusal is set on the
// account, and undefined leaves the site to answer for an unknown id. A plain 403 reads as a
// missing item, but one whose body names an invalid token reads as an expired connection. Errors
// in the body count even under status 200.
test.each<[string, Refusal | Response | undefined, string]>([
  ['404', undefined, messages.delist.itemNotFound],
  ['403', { kind: 'accessDenied' }, messages.delist.itemNotFound],
  ['a challenge page', { kind: 'challenge' }, messages.marketplace.challenge('vinted')],
  ['the outage page', { kind: 'outage', request: DELETE }, messages.timeout],
  [
    'a 403 about the token',
    Response.json({ message_code: 'invalid_authentication_token' }, { status: 403 }),
    EXPIRED,
  ],
  [
    '422 without errors',
    Response.json({ errors: [], message: 'It is reserved' }, { status: 422 }),
    'It is reserved',
  ],
  ['errors under 200', Response.json({ errors: [{ value: 'It is reserved' }] }), 'It is reserved'],
])('delisting answered with %s fails', async (_, answer, message) => {
  const { delist, account, answerNext } = await connectToSite('vinted')
  if (answer instanceof Response) answerNext(answer)
  else if (answer) await account.refuse(answer)
  expect((await failureOf(delist('404'))).message).toBe(message)
})

test('package sizes are asked for by category and price', async () => {
  const { connection, account, sent } = await connectToSite('vinted')
  const { id: categoryId } = categoryAt('Home > Decor > Vases', 'vinted')
  // The connection's extras are spread last, so the country and currency here are defaults that
  // its own values replace.
  const session = { ...connection, extras: { countryCode: 'UK', currencyCode: 'GBP', ...connection.extras } }
  const ask = (price: string) => fetchPackageSizes(session, { categoryId, price, brand: '' })

  expect(await ask('25')).toContainEqual({
    value: 9,
    label: 'Up to 10 kg',
    helper: expect.stringContaining('furniture'),
  })
  await ask('0')
  // The last two requests belong to the two calls of ask, in order. A price of 25 travels as an
  // amount with its currency, whereas 0 leaves the price out altogether.
  expect(sent.slice(-2).map(({ body }) => JSON.parse(String(body)).item_attributes)).toEqual([
    { catalog_id: Number(categoryId), price: { amount: '25', currency_code: 'GBP' } },
    { catalog_id: Number(categoryId) },
  ])

  await account.refuse({ kind: 'expiredSession' })
  expect((await failureOf(ask('25'))).message).toBe(messages.vinted.invalidAuthenticationToken)
})
