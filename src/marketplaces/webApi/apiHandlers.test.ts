/*
 * Runs the eBay, Etsy and Whatnot handlers against a fake context that records requests and serves
 * canned documents. The cases follow a seller's path through them: listing, delisting after a sale
 * elsewhere, connecting, and reading the connected account. Assertions look at the request bodies,
 * opened addresses and returned users rather than at the helpers in between.
 */
import { EBayHandler } from '#/marketplaces/adapters/ebay/EBayHandler'
import { EtsyHandler } from '#/marketplaces/adapters/etsy/EtsyHandler'
import { Whatnot } from '#/marketplaces/adapters/whatnot/Whatnot'
import {
  MarketplaceConnectionExpiredError,
  MarketplaceUserNotLoggedInError,
  UserDismissedConnectionFlowError,
} from '#/marketplaces/errors'
import { fakeContext } from '#/marketplaces/handler/fakeContext.testing'
import { getSoldDetails } from '#/marketplaces/shared/getSoldDetails'
import type { Item } from '#/model/item/Item'

const itemWith = (listings = {}) => ({ itemID: 'i1', listings }) as Item

// The web API answers with a list because one request can name several marketplaces; the handler
// asks for one and unwraps its result.
it('lists through the web API and gives the one result', async () => {
  const { context, requests } = fakeContext({ answer: () => [{ listedID: '9' }] })
  const result = await EBayHandler(context).list({ item: itemWith(), previousStatusKey: 'notListed' })

  expect(result).toEqual({ listedID: '9' })
  expect(requests[0]?.url).toBe('/api/item/i1/list')
  // The item travels only as the identifier in the address. `useMarketplaceImages` is not among
  // the arguments above, so the handler adds it.
  expect(JSON.parse(requests[0]?.data)).toEqual({
    useMarketplaceImages: true,
    previousStatusKey: 'notListed',
    marketplaces: ['ebay'],
    flags: context.flags,
  })
})

describe('a sale elsewhere', () => {
  // Shipped alone is enough to count as a sale; `sold` need not be set.
  const sale = { type: 'listing', marketplaceID: 'depop', status: { shipped: true } }

  // Only the first row names the marketplace. The second has no sale date, which the lookup
  // requires by default, and the third is not of type "listing", so it is passed over.
  it.each([
    [{ ...sale, dateSold: 1 }, { marketplaceSold: 'depop' }],
    [sale, {}],
    [{ ...sale, dateSold: 1, type: undefined }, {}],
  ])('%j is named in the delisting as %j', async (depop, named) => {
    const { context, requests } = fakeContext()
    await Whatnot(context).delist({ item: itemWith({ depop }) })
    // When there is no sale to name, `marketplaceSold` is undefined and JSON leaves the key out,
    // so the body has just the marketplaces.
    expect(JSON.parse(requests[0]?.data)).toEqual({ marketplaces: ['whatnot'], ...named })
  })

  // Read by its leading digits, this text would give a moment in 1970, so the year shows that it
  // was parsed as a date.
  it('may have a date text', () => {
    const { dateSold } = getSoldDetails(itemWith({ depop: { ...sale, dateSold: '2024-05-01' } }))
    expect(new Date(dateSold ?? 0).getFullYear()).toBe(2024)
  })
})

describe('connecting', () => {
  // The ampersand in the token would split the query if it were not encoded; the address below
  // must hold it as %26.
  const answer = () => ({ token: 'a&b', userId: 'u1' })

  it('opens the web app with a one-time token and the way back', async () => {
    const { context } = fakeContext({ answer })
    await EtsyHandler(context).connect()
    expect(context.openURL).toHaveBeenCalledWith(
      expect.stringContaining(
        '/connect?pfc=US&__trx_pfc=US&marketplace=etsy&callback=tralix%3A%2F%2Fconnect&token=a%26b&userID=u1',
      ),
    )
  })

  it('tells a cancelled flow from a failure', async () => {
    const { context } = fakeContext({
      answer,
      // The handler recognises a cancellation by this very text; with another message the original
      // error would come through.
      openURL: () => Promise.reject(new Error('User cancelled flow')),
    })
    await expect(EtsyHandler(context).connect()).rejects.toThrow(UserDismissedConnectionFlowError)
  })
})

describe('the connected account', () => {
  // Puts one connection document at the path that the handlers read for user u1, and answers each
  // request with `body`.
  const connected = (marketplace: string, stored: object, body?: unknown) =>
    fakeContext({ documents: { [`users/u1/connections/${marketplace}`]: stored }, answer: () => body })
      .context

  // Each factory is paired with its identifier so that the test's title can print it.
  it.each([EBayHandler, EtsyHandler, Whatnot].map((factory) => [factory.marketplaceID, factory] as const))(
    'of %s is not logged in without a document, or without a user in it',
    async (marketplace, factory) => {
      // The first context has no document at all, the second has one whose user is empty. Both
      // must end in the same error.
      for (const context of [fakeContext().context, connected(marketplace, { user: {} })]) {
        await expect(factory(context).getUser()).rejects.toThrow(MarketplaceUserNotLoggedInError)
      }
    },
  )

  // Revocation rejects, whereas a token that has merely run out still gives the user, as the next
  // case shows.
  it('of eBay has expired once its token is revoked', async () => {
    const context = connected('ebay', { user: { UserID: 'ann' }, token: { revoked: true } })
    await expect(EBayHandler(context).getUser()).rejects.toThrow(MarketplaceConnectionExpiredError)
  })

  // Policies are sorted by label without regard to case, since by character codes "Zeta" would
  // precede "alpha". One without an identifier is dropped, a payment address is added to payment
  // labels only, and a kind missing from the answer becomes an empty list.
  it('of eBay comes with its policies in order, also when its token has run out', async () => {
    const paymentInfo = { paypalEmailAddress: 'ann@example.com' }
    const context = connected(
      'ebay',
      { user: { UserID: 'ann' }, token: { refresh_token_expires_in_date: 1 } },
      {
        payment: [
          { profileId: '1', profileName: 'Zeta', paymentInfo },
          { profileId: '2', profileName: 'alpha' },
          { profileName: 'Without an identifier' },
        ],
        shipping: [{ profileId: '3', profileName: 'Post', paymentInfo }],
      },
    )
    const { user, extras, status } = await EBayHandler(context).getUser()

    expect({ user, status }).toEqual({ user: { id: 'ann', username: 'ann', email: '' }, status: 'expired' })
    expect(extras.businessPolicies).toEqual({
      payment: [
        { value: '2', label: 'alpha' },
        { value: '1', label: 'Zeta | ann@example.com' },
      ],
      shipping: [{ value: '3', label: 'Post' }],
      return: [],
    })
  })

  // Shipping template identifiers turn into text, while return policy identifiers stay numbers. A
  // deadline of 0 is left out of the label.
  it("of Etsy comes with the options of Etsy's form", async () => {
    const user = {
      userID: '77',
      shippingTemplates: [{ shippingTemplateID: 55, title: 'Standard' }],
      returnPolicies: [
        { return_policy_id: 9, accepts_returns: true, accepts_exchanges: true, return_deadline: 30 },
        { return_policy_id: 8, accepts_returns: false, accepts_exchanges: false, return_deadline: 0 },
      ],
    }
    // The stored user has neither shops nor a country, so this also checks the values that stand
    // in for them.
    expect((await EtsyHandler(connected('etsy', { user })).getUser()).extras).toMatchObject({
      shops: [],
      shippingTemplates: [{ value: '55', label: 'Standard' }],
      returnPolicies: [
        { value: 9, label: 'Accept Returns / Accept Exchanges / 30days' },
        { value: 8, label: 'No Returns / No Exchanges' },
      ],
      countryCode: 'US',
    })
  })
})
