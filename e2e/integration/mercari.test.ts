import { lastValueFrom } from 'rxjs'
import { APIClient } from '#/core/context/APIClient'
import { sharedContext, sharedTypes } from '#/core/context/sharedContext'
import { errorMessagesDict as messages } from '#/core/errors/errorMessagesDict'
import { getInstance } from '#/core/flags/flagClient'
import { localAddress } from '#/core/settings/localAddress'
import { getSmartSalesFeeService } from '#/marketplaces/adapters/mercari/getSmartSalesFeeService'
import { mercariSession } from '#/marketplaces/adapters/mercari/mercariSession'
import { getLocalDeliveryPartners } from '#/marketplaces/adapters/mercari/shippingRequests'
import { persistentCookiesFactory } from '#/marketplaces/connections/cookies/persistentCookiesFactory'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import { getCookeWebRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { MarketplaceNoAnswerError } from '#/marketplaces/requests/orNoAnswer'
import type { Item } from '#/model/item/Item'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import type { Refusal } from '../../backend/sites/frame/Refusal'
import { controls } from '../support/controls'
import { siteAccount } from '../support/siteAccount'
import { connectToSite, expectPhotosOn, failureOf } from './support/connectToSite'

const EXPIRED = 'Your Mercari connection has expired. Please reconnect your account and try again.'
const CREATE = 'createListing'
const UPLOAD = 'dt=1'
const RELAY = '/api/marketplaces/mercari'

const refusedWith = (detail: string, request?: string, times?: number): Refusal => ({
  kind: 'validationError',
  detail,
  request,
  times,
})

// The pause before a repeat has a test of its own beside the runner.
jest.mock('es-toolkit', () => ({ ...jest.requireActual('es-toolkit'), delay: async () => undefined }))

test('a listing carries twelve photos in order, its brand by number, and the floor of smart pricing', async () => {
  const { item, list, account, sent } = await connectToSite('mercari')
  const dress = item(
    {
      overrides: { price: '19.99', brand: 'Northline' },
      marketplaceSpecifics: {
        smartPricing: true,
        tags: ['midi'],
        shipping: { deliveryMethod: 'ship_on_your_own', carrierId: '1864' },
      },
    },
    13,
  )

  const { listedID, listingURL } = await list(dress)

  expect(listingURL).toBe(`${MERCARI.baseUrl}/us/item/${listedID}`)
  expect(await account.listings()).toMatchObject([
    {
      price: '$19.99',
      details: { Brand: 'Northline', Condition: 'New', Color: 'Green', Tags: 'midi' },
      sent: { minPriceForAutoPriceDrop: 1700, shippingPayerId: 2, shippingClassIds: [], packageWeight: 9 },
    },
  ])
  await expectPhotosOn(listingURL, dress.generalDetails.images.slice(0, 12))
  expect(new Set(sent.map(({ headers }) => headers['user-agent']))).toEqual(new Set(['Phone/1.0']))
})

test('a refused listing gives its message, and nothing is for sale', async () => {
  const { list, account, liveListings } = await connectToSite('mercari')
  const { userActions } = messages.mercari
  const cases: [Refusal, string][] = [
    [{ kind: 'rateLimit', request: UPLOAD }, messages.marketplace.rateLimit('mercari')],
    [{ kind: 'challenge', request: UPLOAD }, messages.mercari.ChallengeError],
    [{ kind: 'challenge', request: CREATE }, messages.mercari.ChallengeError],
    [{ kind: 'botProtection', request: CREATE }, messages.mercari.cloudFlareListError],
    [{ kind: 'refusedPhoto' }, messages.image.uploading],
    [{ kind: 'garbledAnswer', request: UPLOAD }, messages.image.uploading],
    [{ kind: 'noAnswer', request: UPLOAD }, messages.image.uploading],
    [refusedWith('This item is prohibited.'), 'This item is prohibited.'],
    [refusedWith(''), messages.mercari.unknownError],
    [refusedWith('PersistedQueryNotFound'), messages.mercari.persistedQueryNotFound],
    [refusedWith('Unable to contact API', CREATE), messages.timeout],
    [refusedWith('Unable to contact API|phone needed'), `${userActions.sms} ${userActions.endingMessage}`],
    [{ kind: 'loginRedirect', request: CREATE }, EXPIRED],
  ]
  for (const [refusal, expected] of cases) {
    await account.refuse(refusal)
    expect([refusal, (await failureOf(list())).message]).toEqual([refusal, expected])
  }
  expect(await liveListings()).toEqual([])
})

test('an answer without an identifier leaves the outcome open, and alerts the team', async () => {
  const { list, rewriteAnswers } = await connectToSite('mercari')
  rewriteAnswers((body) => body.replace(/"createListing":\{.*?\}/, '"createListing":{}'))
  await expect(list()).rejects.toMatchObject({
    constructor: MarketplaceNoAnswerError,
    ctx: { originalErrorMessageHistory: [messages.list.listingError] },
    options: { alertTeam: true },
  })
})

test('a challenge, and with a flag the bot protection, sends the listing once through the relay', async () => {
  const { list, account, liveListings, seller, context } = await connectToSite('mercari')

  await account.refuse({ kind: 'challenge', request: CREATE, times: 1 })
  await list()
  await account.refuse({ kind: 'botProtection', request: CREATE, times: 1 })
  await expect(list()).rejects.toThrow(messages.mercari.cloudFlareListError)
  context.flags.MERCARI_FALLBACK_SERVER = true
  await account.refuse({ kind: 'botProtection', request: CREATE, times: 1 })
  await list()

  expect(await liveListings()).toHaveLength(2)
  expect(await controls.requests(seller, RELAY)).toHaveLength(2)
})

test('a caller without a session of its own is relayed with the stored one', async () => {
  const { connection, context, item, account, seller, sent } = await connectToSite('mercari')
  const { logger } = context
  persistentCookiesFactory({ ...mercariSession, logger }).persist(connection.cookies)
  await account.refuse({ kind: 'challenge', request: 'smartSalesFeeQuery', times: 1 })

  const fees = await getSmartSalesFeeService({ flags: {}, logger }, item({ overrides: { price: '20' } }))

  expect(fees.salesFee).toBe(308)
  expect(await controls.requests(seller, RELAY)).toHaveLength(1)
  // Had the relay been refused, the short form would have followed.
  expect(sent.filter(({ url }) => url.includes('smartSalesFeeQuery'))).toHaveLength(1)
})

test('the relay serves no other address', async () => {
  await connectToSite('mercari')
  const relayed = APIClient().post(`${RELAY}/get`, { url: localAddress('services'), headers: {} })
  await expect(relayed).rejects.toMatchObject({ response: { status: 400 } })
})

test('a challenge that still stands opens the dashboard where the flag is on', async () => {
  const { list, account } = await connectToSite('mercari')
  jest.spyOn(getInstance(), 'isFeatureEnabled').mockReturnValue(true)
  await account.refuse({ kind: 'challenge', request: CREATE })
  await expect(list()).rejects.toThrow(messages.mercari.ChallengeError)

  const runScript = jest.fn(async () => undefined)
  sharedContext.bind.value(sharedTypes.ExecPageScript, runScript)
  await expect(list()).rejects.toThrow(messages.mercari.ChallengeError)
  expect(runScript.mock.calls).toEqual([[{ url: MERCARI.sellingDashboardUrl, actions: [] }]])
})

test('after no answer to the relay the outcome is unknown, and nothing is listed twice', async () => {
  const { list, delist, account, liveListings } = await connectToSite('mercari')
  await account.refuse(
    { kind: 'challenge', request: CREATE, times: 1 },
    { kind: 'noAnswer', request: '"input"' },
  )

  await expect(list()).rejects.toThrow(MarketplaceNoAnswerError)
  const live = await liveListings()
  expect(live).toHaveLength(1)
  await expect(delist(String(live[0]?.id))).rejects.toThrow(MarketplaceNoAnswerError)
})

test('delisting outlasts one "Unauthorized", and tells a missing listing from a challenge', async () => {
  const { list, delist, account, liveListings } = await connectToSite('mercari')
  const { listedID } = await list()
  const messageFor = async (id: string, ...refusals: Refusal[]) => {
    await account.refuse(...refusals)
    return (await failureOf(delist(id))).message
  }

  expect(await messageFor(listedID, { kind: 'challenge' })).toBe(messages.mercari.ChallengeError)
  await account.refuse(refusedWith('Unauthorized', undefined, 1))
  await delist(listedID)
  expect(await liveListings()).toEqual([])
  expect(await messageFor(listedID)).toBe(messages.delist.itemNotFound)
})

test('only a session without a user says that the seller is logged out', async () => {
  const { handler, connection, account } = await connectToSite('mercari')
  const cases: [Refusal['kind'], string][] = [
    ['challenge', messages.mercari.ChallengeError],
    ['botProtection', messages.mercari.cloudFlareListError],
    ['rateLimit', messages.marketplace.rateLimit('mercari')],
    ['garbledAnswer', messages.errors.unexpectedRequestResponse],
    ['noAnswer', messages.networkError],
    ['expiredSession', messages.errors.userLoggedOut],
  ]
  for (const [kind, expected] of cases) {
    await account.refuse({ kind })
    const { error, message } = await failureOf(handler.getUser({ ...connection, countryCode: 'US' }))
    expect([message, error instanceof MarketplaceUserNotLoggedInError]).toEqual([
      expected,
      kind === 'expiredSession',
    ])
  }
})

test("no request of another account carries the first account's tokens", async () => {
  const { handler, connection, item, list, sent } = await connectToSite('mercari')
  const tokensSent = () =>
    sent.splice(0).flatMap(({ headers }) => [headers.authorization, headers['x-csrf-token']].filter(Boolean))
  await list()
  const firstTokens = tokensSent()

  const other = siteAccount(localAddress('sites'), 'mercari')
  await handler.list({ ...connection, cookies: (await other.logIn()).cookies, item: item() })

  expect(tokensSent().filter((token) => firstTokens.includes(token))).toEqual([])
  expect(await other.listings()).toHaveLength(1)
})

test("a category's fields come with its sizes and with the fields that their values open", async () => {
  const { handler, connection, inventory, account, item, list } = await connectToSite('mercari')
  const listing = (inventory.find(({ itemID }) => itemID === 'demo_sneaker') as Item).listings.mercari
  const specificsOf = (overrides = {}) =>
    handler.getCategorySpecifics({
      ...connection,
      listing: { ...listing, overrides: { ...listing.overrides, ...overrides } },
    })

  // Only the first form, which has the title, is refused.
  await account.refuse(refusedWith('Bad title', 'Sneakers'))
  const fields = (await specificsOf()) ?? {}
  const named = (name: string) => Object.values(fields).find(({ display }) => display === name)
  const optionOf = (field: string, name: string) =>
    Object.values(named(field)?.scales.na_scale?.options ?? {}).find(({ display }) => display === name)?.id
  expect(fields.Size?.rules.minValues).toBe(1)
  expect(named('Leather Type')?.rules.parentValueID).toBe(optionOf('Material', 'Leather') ?? 'missing')

  await account.refuse()
  const { categoryV2 } = listing.overrides
  const answers = Object.entries({ Size: '9', Material: 'Leather', 'Leather Type': 'Nubuck' })
  const categorySpecifics = Object.fromEntries(
    answers.map(([field, name]) => [`${categoryV2?.id}_${named(field)?.id}`, optionOf(field, name)]),
  )
  await list(item({ overrides: { categoryV2 }, categorySpecifics }))
  expect(await account.listings()).toMatchObject([
    { size: '9', details: { Material: 'Leather', 'Leather Type': 'Nubuck' } },
  ])

  expect(await specificsOf({ categoryV2: undefined })).toEqual({})
  await expect(specificsOf({ title: '' })).rejects.toThrow(messages.mercari.specificsReqMissingTitle)
  await account.refuse(refusedWith('No'))
  await expect(specificsOf()).rejects.toThrow(messages.mercari.specificsApiErrorResponse)
  await account.refuse({ kind: 'garbledAnswer' })
  await expect(specificsOf()).rejects.toThrow(messages.mercari.specificsParseError)
})

test('fees are summed, also through the relay or from the short input', async () => {
  const { connection, context, item, account } = await connectToSite('mercari')
  const caller = { sendRequest: getCookeWebRequest(connection.cookies), flags: {}, logger: context.logger }
  const feesAt = (price: string) => getSmartSalesFeeService(caller, item({ overrides: { price } }))

  for (const refusals of [
    [],
    [{ kind: 'challenge', times: 1 }],
    [refusedWith('No', 'packageWeight')],
  ] as Refusal[][]) {
    await account.refuse(...refusals)
    expect(await feesAt('20')).toMatchObject({
      salesFee: 308,
      smartSalesFee: { fees: [{ calculatedFee: 200 }, { calculatedFee: 108 }] },
    })
  }
  await expect(feesAt('')).rejects.toThrow(messages.mercari.smartFeeRequestError)
  await account.refuse(refusedWith('PersistedQueryNotFound'))
  await expect(feesAt('20')).rejects.toMatchObject({
    message: messages.mercari.smartFeeRequestError,
    options: { alertTeam: true },
  })
})

test('a refusal means that nobody delivers locally; a lost answer does not', async () => {
  const { connection, context, account } = await connectToSite('mercari')
  const caller = { sendRequest: getCookeWebRequest(connection.cookies), flags: {}, logger: context.logger }
  const partners = () => getLocalDeliveryPartners(caller, '78704')

  expect(await partners()).toMatchObject([{ id: 7, defaultPrice: 799 }])
  await account.refuse(refusedWith('Not in this area'))
  expect(await partners()).toEqual([])
  await account.refuse({ kind: 'noAnswer' })
  await expect(partners()).rejects.toThrow(messages.networkError)
})

test('each liker gets an offer of their own, and a refused one does not hold up the others', async () => {
  const { handler, connection, account, item, list, markListed } = await connectToSite('mercari')
  const { listedID } = await list(item({ overrides: { price: '19.99' } }))
  await markListed(listedID)
  for (const buyer of ['ann', 'bo', 'cy']) await account.like(listedID, buyer)
  const eligible = () => lastValueFrom(handler.getEligibleItemsToOffer({ connection }))

  await account.refuse(refusedWith('No', 'itemLikersQuery', 1))
  expect((await eligible()).data).toEqual([])
  const { data: items } = await eligible()
  expect(items).toMatchObject([{ itemId: 'demo_dress', likes: 3, marketplacePrice: 19.99 }])

  await account.refuse(refusedWith('This buyer blocks offers.', items[0]?.offersTo[1]?.id))
  const values = { countryCode: 'US', percentageOff: 10, offerPriceBasedOn: 'marketplacePrice' } as const
  const unliked = items.map((each) => ({ ...each, offersTo: [] }))
  const records = await handler.sendOffers({
    items: [...items, ...unliked],
    method: 'manual',
    values,
    connection,
  })

  expect(
    records.map(({ status, error, item }) => [
      status,
      error,
      item.offersTo.map(({ username }) => username).sort(),
    ]),
  ).toEqual([
    ['SENT', '', ['ann', 'cy']],
    ['ERROR', 'This buyer blocks offers.', ['bo']],
    ['ERROR', messages.mercari.emptyLikers, []],
  ])
  expect((await account.listings())[0]?.offers?.map(({ price }) => price)).toEqual(['$17.99', '$17.99'])

  await APIClient().post('/api/offers', records)
  expect((await eligible()).data).toEqual([])
  await account.refuse({ kind: 'expiredSession' })
  await expect(eligible()).rejects.toThrow(MarketplaceUserNotLoggedInError)
})
