/*
 * Puts each marketplace that is used through the seller's own session to the same tests, with the
 * differences held in its contract row. `connectToSite` gives every test a connected account, the
 * operations and a record of the requests sent. The tests first list and delist normally, then
 * repeat both operations while the site refuses or garbles its answers. What counts is the error
 * told, whether the site acted and how often the deciding request left.
 */
import { errorMessagesDict, getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import { marketplaceHandlerRegistry } from '#/marketplaces/adapters/marketplaceHandlerRegistry'
import { MarketplaceNoAnswerError } from '#/marketplaces/requests/orNoAnswer'
import { connectToSite, expectPhotosOn, failureOf, openPage } from '../support/connectToSite'
import { CONTRACT_SITES } from './contractRows'

// An adapter's pauses before a repeat have their tests beside it.
jest.mock('es-toolkit', () => ({ ...jest.requireActual('es-toolkit'), delay: async () => undefined }))

// That no secret leaves and no file stays is checked after each of these by `connectToSite`.

test("every adapter that uses the seller's session has its row", () => {
  const withSession = Object.values(marketplaceHandlerRegistry).filter(({ type }) => type === 'non-api')
  // Both sides are sorted, as the registry and the rows may have different orders. An adapter of
  // type `non-api` without a row fails here.
  expect(withSession.map(({ marketplaceID }) => marketplaceID).sort()).toEqual([...CONTRACT_SITES].sort())
})

describe.each(CONTRACT_SITES)('%s', (marketplace) => {
  const expired = getMarketplaceConnectionExpiredError(marketplace)

  test('an item is listed with its photos in order, and delisted', async () => {
    const { row, item, list, delist, liveListings, sent, connection } = await connectToSite(marketplace)
    const dress = item({}, 5)

    const listed = await list(dress)
    const [onSite] = await liveListings()
    // Kept before the delisting, because the same address must answer 404 afterwards.
    const page = (onSite && row.pageOf?.(onSite)) ?? listed.listingURL
    const { text } = await openPage(page)
    for (const shown of row.shows) expect(text).toContain(shown)
    await expectPhotosOn(page, dress.generalDetails.images)

    await delist(listed.listedID)
    expect(await liveListings()).toEqual([])
    expect((await openPage(page)).status).toBe(404)
    const withCookies = sent.filter(({ headers }) => headers.cookie)
    // A request that carries cookies must also carry the connection's user agent; comparing with
    // an empty list makes a failure show the requests that did not.
    expect(withCookies.filter(({ headers }) => headers['user-agent'] !== connection.userAgent)).toEqual([])
  })

  test('without an identifier nothing is taken down', async () => {
    const { row, delist, sentWith } = await connectToSite(marketplace)
    const { message } = await failureOf(delist(''))
    expect(message).toBe(row.noIdentifierMessage ?? errorMessagesDict.delist.noItemId)
    expect(sentWith(row.requests.delist)).toEqual([])
  })

  describe.each(['list', 'delist'] as const)('%s', (operation) => {
    /** Runs the operation against a switch: on its deciding request, or on every request. */
    async function meet(kind: string, on: 'deciding' | 'every' = 'deciding') {
      const { row, account, list, delist, liveListings, sent, sentWith } = await connectToSite(marketplace)
      // To test delisting, the item is listed before `refuse` is called, so that the set-up itself
      // is not refused.
      const listed = operation === 'delist' ? await list() : undefined
      const request = row.requests[operation]
      await account.refuse({ kind, request: on === 'deciding' ? request : undefined })
      // Emptied in place, so that what is recorded from here on belongs to the operation under
      // test.
      sent.length = 0

      const failure = await failureOf(listed ? delist(listed.listedID) : list())
      const live = (await liveListings()).length
      // Acting changes the number of live listings from its start: from 0 to 1 when listing, from
      // 1 to 0 when delisting.
      return { ...failure, row, hasActed: live !== (listed ? 1 : 0), timesSent: sentWith(request).length }
    }

    test('a session that is over is the expired connection', async () => {
      expect(await meet('expiredSession', 'every')).toMatchObject({ message: expired, hasActed: false })
    })

    test('a rate limit says so, and is not tried again', async () => {
      const { row, ...outcome } = await meet('rateLimit')
      const message = row.rateLimitMessage ?? errorMessagesDict.marketplace.rateLimit(marketplace)
      expect(outcome).toMatchObject({ message, hasActed: false, timesSent: 1 })
    })

    test.each(['noAnswer', 'garbledAnswer', 'serverError'])(
      'after %s the outcome is open, and nothing is sent twice',
      async (kind) => {
        const error = expect.any(MarketplaceNoAnswerError)
        // The site has acted although its answer was lost, so a repeat could list the item twice.
        // The error must therefore leave the outcome open.
        expect(await meet(kind)).toMatchObject({ error, hasActed: true, timesSent: 1 })
      },
    )

    test('a redirect to the log-in page is no success', async () => {
      const { error, message, ...outcome } = await meet('loginRedirect')
      expect(outcome).toMatchObject({ hasActed: false, timesSent: 1 })
      // Two endings are accepted: an open outcome, or the message of an expired connection.
      if (!(error instanceof MarketplaceNoAnswerError)) expect(message).toBe(expired)
    })
  })
})
