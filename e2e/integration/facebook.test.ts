/*
 * Runs the Facebook adapter against a simulated site, through its handler and by calling its
 * queries directly. `connect` opens the connection, remembers the page token and empties the
 * record of requests, so that a test counts only its own. Tests then set refusals or rewrite
 * answers and compare messages, numbers of requests and the listings that the site holds. The
 * cache of the root component is shared by the whole module, which is why it is cleared before
 * each test. After each test the token must have reached neither the logs nor another host.
 */
import { Logger } from '#/core/context/Logger'
import { errorMessagesDict as messages } from '#/core/errors/errorMessagesDict'
import { localAddress } from '#/core/settings/localAddress'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { categoryFormat } from '#/marketplaces/adapters/facebook/categories'
import { query } from '#/marketplaces/adapters/facebook/client'
import {
  facebookMarketplaceSettingsSchema,
  facebookPartialItemsPaginationSchema,
  facebookPartialItemsResponseSchema,
} from '#/marketplaces/adapters/facebook/contracts/schemas'
import { errorMessages } from '#/marketplaces/adapters/facebook/errors'
import { toOperationContext } from '#/marketplaces/adapters/facebook/FacebookOperationContext'
import { getItem } from '#/marketplaces/adapters/facebook/getItem'
import { getRootComponentCreateCache } from '#/marketplaces/adapters/facebook/responseCache'
import type { FacebookSpecifics } from '#/model/item/MarketplaceSpecifics'
import { categoryAt } from '../../backend/catalogue/categories'
import { siteAccount } from '../support/siteAccount'
import { connectToSite, expectPhotosOn, failureOf } from './support/connectToSite'

jest.mock('es-toolkit', () => {
  const toolkit = jest.requireActual('es-toolkit')
  return {
    ...toolkit,
    // The real `retry` still decides how often to try, but without waiting in between. The zero
    // comes after the spread so that it wins over the caller's own delay.
    retry: (attempt: unknown, options: object) => toolkit.retry(attempt, { ...options, delay: 0 }),
  }
})

/**
 * Fragments that pick out a request, both for setting a refusal and for counting what was sent.
 */
const PAGE = 'GET /marketplace/create/item'
const CATEGORIES = 'ComposerRootComponentQuery'
const ATTRIBUTES = 'ComposerAttributesQuery'
const CREATE = 'ListingCreateMutation'
const DELETE = 'ForSaleItemDeleteMutation'

const NO_CONTACT = errorMessages.facebookUnableToContactFacebookAPI
const NO_DETAILS = errorMessages.facebookUnableToRetrieveInformation
const HOME = `${marketplaceOrigins.facebook}/`

const dresses = categoryAt('Women > Dresses > Midi Dresses', 'facebook')

/**
 * Filled by `connect` and run after the test, when its logs and requests are complete.
 */
const pageTokenChecks: (() => void)[] = []

// A cached answer from an earlier test would save a request and upset the counts.
beforeEach(getRootComponentCreateCache.clearGraphQlCache)
afterEach(() => {
  // `splice(0)` empties the list while handing it over, so a check that throws does not run again
  // after the next test.
  for (const check of pageTokenChecks.splice(0)) check()
})

/** The page token stands in no header, so the shared check for secrets does not know it. */
async function connect() {
  const site = await connectToSite('facebook')
  // The token is read from the form body of the last request made while connecting, so this has to
  // happen before `sent` is emptied below.
  const token = new URLSearchParams(String(site.sent.at(-1)?.body)).get('fb_dtsg')?.slice(0, 15) ?? ''
  pageTokenChecks.push(() => {
    // Facebook's own hosts need the token, so only requests to other hosts are searched, together
    // with the logs.
    const elsewhere = site.sent.filter(({ url }) => !new URL(url).hostname.includes('facebook'))
    expect(JSON.stringify([site.logs, elsewhere])).not.toContain(token)
  })
  // Emptied in place, because the check above and the returned object share this array; a new one
  // would part them.
  site.sent.length = 0
  return { ...site, token, operationContext: toOperationContext(site.connection, Logger()) }
}

test('an item goes out as typed, at a whole price, with its own first ten photos', async () => {
  const { item, handler, connection, account, sentWith, list } = await connect()
  // Form encoding gives `&`, `+`, `%` and `=` a meaning, so a slip in the encoding would change
  // this title or the description.
  const title = 'Salt & pepper + 100% cotton 👗'
  const dress = item(
    {
      overrides: {
        title,
        description: 'a=b&c %20',
        price: '12.6',
        quantity: '5',
        brand: 'Ash & Loom',
        condition: undefined,
      },
      marketplaceSpecifics: { hideFromFriends: true },
      categorySpecifics: { [`${dresses.id}_Size`]: 'M', [`${dresses.id}_Pattern`]: 'Dots' },
    },
    12,
  )
  // Reversing a copy for Facebook alone makes the two sets of photos differ in order, so the page
  // shows which one was used.
  const photos = dress.generalDetails.images.toReversed()
  dress.listings.facebook.overrides.images = photos

  const { listingURL } = await handler.list({ ...connection, item: dress, useMarketplaceImages: true })
  await list(item({ categorySpecifics: { [`${dresses.id}_SIZE`]: 'Petite' } }))

  await expectPhotosOn(listingURL, photos.slice(0, 10))
  const listings = await account.listings()
  // The price of 12.6 is rounded to 13, and the quantity of 5 goes out as 1. A price that does not
  // apply is sent as the text `null`, not left out.
  expect(listings[0]).toMatchObject({
    title,
    description: 'a=b&c %20',
    price: '$13',
    details: { 'Visible to': 'Everyone except friends', Delivery: 'Local pickup' },
    sent: { quantity: 1, shipping_price: 'null', min_acceptable_checkout_offer_price: 'null' },
  })
  const [first, second] = listings.map(({ sent }) => sent as Record<string, string>)
  // The site receives the category id in another format than the catalogue's, so it is converted
  // back before comparing.
  expect(categoryFormat.toTralixFormat(first?.category_id ?? '')).toBe(dresses.id)
  const [listedSize, freeSize] = [first, second].map((sent) => JSON.parse(sent?.attribute_data_json ?? ''))
  // Beyond the first two keys stand the named attributes. The pattern was given too but is not
  // among them.
  expect(Object.keys(listedSize).slice(2)).toEqual(['Brand', 'size', 'condition'])
  // In the first listing the brand is the one free-form value, and the one normalized value is a
  // numeric id. In the second, `Petite` goes out as free text, although its key was written
  // `_SIZE`.
  expect(Object.values(listedSize.vt_attributes_free_form)).toEqual(['Ash & Loom'])
  expect(Object.values(listedSize.vt_attributes_normalized)).toEqual([expect.stringMatching(/^\d+$/)])
  expect(Object.values(freeSize.vt_attributes_free_form)).toContain('Petite')
  // Two listings share one cached answer for the categories, but each asks for its attributes.
  expect([sentWith(CATEGORIES).length, sentWith(ATTRIBUTES).length]).toEqual([1, 2])
})

test('shipping and offers follow the settings, or say what is wrong with them', async () => {
  const { item, list, liveListings } = await connect()
  const own = {
    deliveryMethod: 'shipping_and_local',
    shippingOption: 'own_label',
    shippingRate: '5.99',
  } as const
  const prepaid = {
    deliveryMethod: 'shipping_only',
    shippingOption: 'prepaid_label',
    packageWeightLabel: 'size:2-5 lbs',
    carrier: 'USPS_GROUND_ADVANTAGE:USPS Ground Advantage',
  } as const
  // Pounds and ounces are sent apart. The label `2-5 lbs` becomes 4 pounds 15 ounces, one ounce
  // below its upper end, while an explicit weight of 3 pounds 2 ounces wins over the label.
  const weighing = (pounds: number, ounces: number) => ({
    big_weight: { value: pounds },
    small_weight: { value: ounces },
  })
  const incomplete = errorMessages.facebookUnableToProcessShippingInformation

  // biome-ignore format: one case a line
  const cases: [FacebookSpecifics, sentOrMessage: object | string][] = [
    [own, { shipping_price: '5.99', shipping_label_price: '0', delivery_types: ['IN_PERSON', 'SHIPPING_ONSITE'] }],
    [{ ...own, freeShipping: true }, { shipping_price: '0', shipping_cost_option: 'SELLER_PAID_SHIPPING' }],
    [prepaid, { shipping_price: '7.45', shipping_label_price: '7.45', shipping_package_weight: weighing(4, 15) }],
    [{ ...prepaid, freeShipping: true, packageWeight: { POUND: '3', OUNCE: 2 } }, { shipping_price: '0', shipping_label_price: '6.85', shipping_package_weight: weighing(3, 2) }],
    [{ shippingOption: 'free_prepaid_label', allowOffers: true }, { shipping_offered: false, min_acceptable_checkout_offer_price: 'null' }],
    [{ ...own, allowOffers: true, minimumPrice: '30' }, { min_acceptable_checkout_offer_price: '30' }],
    [{ ...own, allowOffers: true }, errorMessages.facebookInvalidPricingInformation],
    [{ ...own, shippingOption: 'free_prepaid_label' }, errorMessages.facebookNotSupportedShippingOption],
    [{ ...prepaid, packageWeightLabel: '10-50 lbs' }, errorMessages.facebookNotSupportedShippingCarrier],
    [{ ...prepaid, packageWeightLabel: '' }, incomplete],
    [{ ...prepaid, packageWeightLabel: 'A crate' }, incomplete],
    [{ ...prepaid, carrier: '' }, incomplete],
  ]
  // An object is matched with what the newest listing sent, and a string is the message to expect.
  // With free shipping the shipping price is 0 while a prepaid label keeps its cost, 6.85 in the
  // fourth case. The fifth names no delivery method, so neither its shipping option nor its offers
  // take effect.
  for (const [marketplaceSpecifics, outcome] of cases) {
    const listing = list(item({ marketplaceSpecifics }))
    if (typeof outcome === 'string') expect((await failureOf(listing)).message).toBe(outcome)
    else expect(await listing.then(async () => (await liveListings()).at(-1)?.sent)).toMatchObject(outcome)
  }
  // Six of the twelve cases expect an object, so the refused settings have left no listing behind.
  expect(await liveListings()).toHaveLength(6)
})

test('each refusal has its message and its number of attempts, and none outlasts its cause', async () => {
  const { account, list, sent, sentWith, liveListings } = await connect()
  const { accountDisabled, rateLimitExceeded } = messages.facebook

  // biome-ignore format: one case a line
  const cases: [kind: string, request: string, attempts: number, message: string, detail?: string][] = [
    ['emptyAnswer', CATEGORIES, 1, NO_CONTACT],
    ['queryLimit', CATEGORIES, 1, rateLimitExceeded],
    ['queryError', CATEGORIES, 1, NO_CONTACT],
    ['errorText', CATEGORIES, 1, NO_CONTACT],
    ['disabled', CATEGORIES, 1, accountDisabled(HOME)],
    ['checkpoint', CATEGORIES, 1, accountDisabled('https://example.com/checkpoint/')],
    ['checkpoint', CATEGORIES, 1, accountDisabled(HOME), 'javascript:alert(1)'],
    ['unavailable', CATEGORIES, 3, NO_CONTACT],
    ['noAnswer', CATEGORIES, 3, NO_CONTACT],
    ['garbledAnswer', CATEGORIES, 1, NO_DETAILS],
    ['challenge', CATEGORIES, 1, messages.marketplace.challenge('facebook')],
    ['loginRedirect', CATEGORIES, 1, 'Your Facebook connection has expired. Please reconnect your account and try again.'],
    ['missingToken', PAGE, 1, messages.marketplace.notLogin],
    ['refusedPhoto', '/photo/upload', 1, messages.extension.imageUploadError],
    ['validationError', CREATE, 1, NO_CONTACT],
    ['queryLimit', CREATE, 1, rateLimitExceeded],
    ['emptyAnswer', CREATE, 1, messages.timeout],
    ['unavailable', CREATE, 1, messages.timeout],
  ]
  // Rows that refuse the categories have to come first: once a later row gets them, they are
  // cached and would not be asked again. Failed reads of the categories are tried three times
  // where the site is unavailable or silent, but a creation goes out once, since repeating one
  // whose answer was lost could list the item twice.
  for (const [kind, request, attempts, expected, detail] of cases) {
    // The detail is used by one row: a checkpoint whose address is a `javascript:` one must fall
    // back to the home page in its message.
    await account.refuse({ kind, request, detail })
    // Requests of the earlier rows would otherwise add to this row's count.
    sent.length = 0
    const { message } = await failureOf(list())
    expect([kind, message, sentWith(request).length]).toEqual([kind, expected, attempts])
  }
  expect(await liveListings()).toEqual([])

  // Two failures leave the third and last attempt to succeed, so the listing goes through.
  await account.refuse({ kind: 'noAnswer', request: ATTRIBUTES, times: 2 })
  await list()
})

test('a category is found by its names, and one that Facebook no longer has lists nothing', async () => {
  const { account, item, list, liveListings } = await connect()
  // Starts from the known category and changes only the given fields, so the id stays the same
  // throughout.
  const filed = (change: object) => item({ overrides: { categoryV2: { ...dresses, ...change } } })

  // This path has one name more than the category's own, and the next puts `Shop ` before every
  // name and sets the flag for such names. Both must still lead to a listing.
  await list(filed({ displayPath: [...dresses.displayPath, 'Sundresses'] }))
  await list(
    filed({
      displayPath: dresses.displayPath.map((name) => `Shop ${name}`),
      extras: { is_navigational_name_based: true },
    }),
  )
  // With the categories still cached, the listing would not notice that one has been retired.
  getRootComponentCreateCache.clearGraphQlCache()
  await account.refuse({ kind: 'retiredCategory' })

  expect((await failureOf(list())).message).toBe(NO_DETAILS)
  // The two from before the category was retired; the failed one added nothing.
  expect(await liveListings()).toHaveLength(2)
})

test('errors beside what was asked for spoil nothing; a creation without a listing is a failure', async () => {
  const { list, rewriteAnswers, liveListings } = await connect()
  // Adds an error to the answers that contain `field` and passes the others through unchanged. The
  // data stays whole, so a success has to be judged by the data and not by the absence of errors.
  const besideData = (field: string, error: object) => (body: string) =>
    body.includes(field) ? JSON.stringify({ ...JSON.parse(body), errors: [error] }) : body
  const path = ['viewer', 'marketplace_c2c_shipping_seller', 'is_flagged_by_trust']
  const listRewriting = (change: (body: string) => string) => {
    rewriteAnswers(change)
    return list()
  }

  // The categories come first because nothing is cached yet; a later listing would not ask for
  // them, and the rewriting would go untested.
  await listRewriting(besideData('composerMultiLevelCategories', { path }))
  await listRewriting(besideData('"definitions"', { message: 'A server error field_exception occured.' }))
  await listRewriting(besideData('marketplace_listing_create', { message: 'Could not notify friends' }))
  expect(await liveListings()).toHaveLength(3)

  // Puts `null` where the created listing stood, so the answer is well formed but has no id to
  // keep.
  const withoutListing = (body: string) => body.replace(/\{"listing":\{"id":"\d+"\}\}/, 'null')
  expect((await failureOf(listRewriting(withoutListing))).message).toBe(NO_DETAILS)
})

test('only a deletion that Facebook confirms is one', async () => {
  const { account, handler, connection, item, list, delist, sent, sentWith, liveListings, rewriteAnswers } =
    await connect()
  const { listedID } = await list()
  // Gives the message of a failed deletion, by default for the product listed above.
  const failure = async (id = listedID) => (await failureOf(delist(id))).message

  expect(await failure('404')).toBe(messages.delist.notListed)
  // A second account logs in, and its cookies replace the owner's in the connection, so the
  // request for the owner's listing comes from a stranger.
  const { cookies } = await siteAccount(localAddress('sites'), 'facebook').logIn()
  const byStranger = handler.delist({ ...connection, cookies, item: item({ listedID }) })
  expect((await failureOf(byStranger)).message).toBe(messages.delist.noPermission)
  await account.refuse({ kind: 'deleteFailed' })
  expect(await failure()).toBe(messages.delist.error)
  // Cuts the errors off and closes the object again. Such an answer neither confirms the deletion
  // nor explains a failure, which is why the message is that of a timeout.
  rewriteAnswers((body) => body.replace(/,"errors".*/, '}'))
  expect(await failure()).toBe(messages.timeout)
  rewriteAnswers(undefined)

  await account.refuse({ kind: 'missingToken' })
  sent.length = 0
  expect(await failure()).toBe(NO_CONTACT)
  // Attempts multiply here, so the page is asked for 4 * 3 = 12 times. Without its token the
  // deletion itself is never sent.
  expect([sentWith(PAGE).length, sentWith(DELETE).length]).toEqual([4 * 3, 0])
  expect(await liveListings()).toHaveLength(1)

  // This query only accompanies the deletion, so its failure must not stop it.
  await account.refuse({ kind: 'queryError', request: 'DeleteUtilsQuery' })
  await delist(listedID)
  expect(await liveListings()).toEqual([])
})

test('whatever keeps the account from being read has one message', async () => {
  const { account, handler, connection } = await connect()
  expect(connection).toMatchObject({ user: { username: account.username }, extras: { currency: 'USD' } })

  // Unlike in listing, these causes are not told apart for the user.
  for (const kind of ['missingToken', 'queryError', 'expiredSession']) {
    await account.refuse({ kind })
    const { message } = await failureOf(handler.getUser({ ...connection, countryCode: 'US' }))
    expect(message).toBe(messages.errors.unexpectedRequestResponse)
  }
})

test('a listing is read back, until the allowance of edit queries is used up', async () => {
  const { operationContext, item, list, logs, token, rewriteAnswers, sentWith } = await connect()
  const { listedID } = await list(item({}, 3))
  const read = (id = listedID) => getItem(operationContext, { listedID: id })
  // Gathers the contract keys found in the logs. Entries without one add nothing, because
  // `flatMap` flattens an empty list away.
  const brokenContracts = () => logs.flatMap(({ ctx }) => ctx?.contractKey ?? [])

  const listing = await read()
  expect(listing).toMatchObject({
    id: listedID,
    listing_price: { formatted_amount: '38' },
    listing_photos: { length: 3 },
  })
  // `validateSync` throws when the settings do not fit the schema, so the call is itself the
  // check.
  facebookMarketplaceSettingsSchema.validateSync(listing.__trx_retrieved_fb_meta.settings)
  expect(brokenContracts()).toEqual([])

  await expect(read('')).rejects.toThrow('listedID')
  await expect(read('404')).rejects.toThrow(messages.extension.itemNotFound)
  // Only the unknown id got as far as an answer that broke the contract; the call before it was
  // rejected for its argument.
  expect(brokenContracts()).toEqual(['getRootComponentEdit'])

  // Answers with the listing's details become a bare page that holds little but the token. The
  // listing is still read, but in a poorer form: the price is `$38` instead of `38`, with one
  // photo instead of three.
  rewriteAnswers((body) => (body.includes('details_page') ? `<html>"${token}:1:2"</html>` : body))
  expect(await read()).toMatchObject({
    listing_price: { formatted_amount: '$38' },
    listing_photos: { length: 1 },
  })

  const edit = () => query(operationContext, 'getRootComponentEdit', { listedID })
  // Three edit queries have gone out already: the first reading, the one for `404` and the one
  // with rewritten answers. Seven more use up the allowance of ten, and the eleventh is rejected
  // before it is sent, so the count below stays at 10.
  await Promise.all(Array.from({ length: 7 }, edit))
  await expect(edit()).rejects.toThrow(messages.facebook.rateLimitExceededTralixSide)
  expect(sentWith('EDIT_LISTING')).toHaveLength(10)
})

test('the queries that no screen asks yet reach the site', async () => {
  const { operationContext: context, list, sent } = await connect()
  await list()
  const product = { categoryId: '1', price: '5', currencyCode: 'EUR' }
  // Looks at the last request only, so it has to be called right after the query in question.
  const lastVariables = () =>
    JSON.parse(new URLSearchParams(String(sent.at(-1)?.body)).get('variables') ?? '')

  await query(context, 'getIncentivePromotionCheck', product)
  await query(context, 'getPrepaidLabelRates', product)
  await query(context, 'getUserLanguageSettings', {})
  await query(context, 'getShippingEligibilityCheck', product)
  expect(lastVariables().params).not.toHaveProperty('original_for_sale_item_id')
  await query(context, 'getPackageWeight', product)
  expect(lastVariables().params.item_price.currency).toBe('USD')

  // Validation throws on an answer that does not fit, here and for the paginated form below.
  facebookPartialItemsResponseSchema.validateSync(
    await query(context, 'getSellingFastContent', { lastCursor: '' }),
  )
  expect(lastVariables()).toMatchObject({ count: 5, cursor: null, status: ['IN_STOCK'] })
  // The flag leads to a page size of 10 instead of 5 and to an answer checked by a schema of its
  // own.
  const paginated = { ...context, flags: { FACEBOOK_SYNC_V2: true } }
  facebookPartialItemsPaginationSchema.validateSync(await query(paginated, 'getSellingFastContent', {}))
  expect(lastVariables().count).toBe(10)
})
