/*
 * Keeps a background count of the items that can get an offer on one marketplace, and writes it to
 * the store. After a short delay it either starts a repeating timer or sets the total to zero and
 * ends. A tick is dropped while the seller has that marketplace open; otherwise it fetches the
 * items and stores how many came back.
 */
import { catchError, EMPTY, filter, mergeMap, switchMap, tap, timer } from 'rxjs'
import { handleException } from '#/core/errors/handleException'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'
import { sendOfferActions as actions } from '../store/sendOfferActions'
import { getHandlerConnection } from './marketplaceConnection'
import type { SendOffersDependencies } from './SendOffersDependencies'
import { fetchEligibleItemsToOffer } from './sentOffers'

const DELAY_MS = 2000
const REFRESH_INTERVAL_MS = 20 * 60 * 1000

/** These are asked only while the seller has them open. */
const watchEligibleItemsMarketplaceBlacklist: readonly OfferMarketplace[] = ['ebay', 'mercari']

/** Keeps a marketplace's count of liked items: those of its first page. */
export function watchEligibleItems$(dependencies: SendOffersDependencies, marketplaceId: OfferMarketplace) {
  return timer(DELAY_MS).pipe(
    mergeMap(() => {
      // Decided once per subscription: a marketplace that connects later is counted only after a
      // new subscription.
      if (
        getHandlerConnection(marketplaceId) &&
        !watchEligibleItemsMarketplaceBlacklist.includes(marketplaceId)
      )
        return timer(0, REFRESH_INTERVAL_MS)
      actions.setMarketplaceTotal(marketplaceId, 0)
      return EMPTY
    }),
    filter(() => !isOpen(marketplaceId)),
    switchMap(() => count(dependencies, marketplaceId)),
  )
}

/** The search keeps the count of the marketplace that the seller has open. */
function isOpen(marketplaceId: OfferMarketplace) {
  const { isInSendOfferScreen, activeMarketplace } = actions.getState()
  return isInSendOfferScreen && activeMarketplace === marketplaceId
}

function count({ logger, marketplaceHandlers }: SendOffersDependencies, marketplaceId: OfferMarketplace) {
  // Read again at each tick, because the connection can go away between two refreshes. The last
  // total then stays.
  const connection = getHandlerConnection(marketplaceId)
  if (!connection) return EMPTY
  logger.debug(`Watching eligible items on ${marketplaceId}`)
  return fetchEligibleItemsToOffer(marketplaceHandlers[marketplaceId], { connection }).pipe(
    tap(({ data }) => actions.setMarketplaceTotal(marketplaceId, data.length)),
    catchError((error) => {
      handleException(error, undefined, logger)
      // Ending only the inner stream keeps the timer alive, so the next tick tries again.
      return EMPTY
    }),
  )
}
