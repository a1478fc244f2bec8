/*
 * Wraps a marketplace handler so that the error messages of its loads and offers go to `notice`,
 * together with the user that the call was made with. A call that fails as a whole is reported and
 * then fails for the caller as well. A sending that succeeds is reported through the errors of its
 * single offers.
 */
import { catchError } from 'rxjs'
import { parseException } from '#/core/errors/handleException'
import type { useNoticeExpiredConnection } from '#/marketplaces/connections/useNoticeExpiredConnection'
import { asExpiredConnection } from '#/marketplaces/errors'
import type { Connection, MarketplaceHandler } from '#/marketplaces/handler/MarketplaceHandler'
import type { OffersHandler } from './SendOffersDependencies'

/** The handler, whose failed loads and offers end a connection that has run out. */
export function noticingExpiry(
  handler: MarketplaceHandler,
  notice: ReturnType<typeof useNoticeExpiredConnection>,
): OffersHandler {
  const { marketplaceID, type } = handler

  function noticeIn(errors: string[], { user }: Connection) {
    notice(
      marketplaceID,
      errors.map((message) => ({ type: 'error', message })),
      user,
    )
  }

  function fail(error: unknown, connection: Connection): never {
    // An error that asExpiredConnection does not turn into another goes on unchanged.
    const failure = asExpiredConnection(marketplaceID, error) ?? error
    noticeIn([parseException(failure).rawMessage], connection)
    throw failure
  }

  return {
    type,
    // What fail throws inside catchError becomes the error of the returned stream.
    getEligibleItemsToOffer: (args) =>
      handler.getEligibleItemsToOffer(args).pipe(catchError((error) => fail(error, args.connection))),
    async sendOffers(args) {
      const results = await handler.sendOffers(args).catch((error) => fail(error, args.connection))
      // An offer without an error adds an empty message.
      noticeIn(
        results.map(({ error = '' }) => error),
        args.connection,
      )
      return results
    },
  }
}
