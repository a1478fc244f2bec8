import { createRequiredContext } from '#/core/store/createRequiredContext'
import { bulkSendOffers$, runBulkSendOffers } from './bulkSendOffers'
import { filterBy, getEligibleItems$, loadNextPage, reloadEligibleItems } from './eligibleItems'
import { getFormDefaults$, runGetFormDefaults, saveFormDefaults } from './formDefaults'
import type { SendOffersDependencies } from './SendOffersDependencies'
import { watchEligibleItems$ } from './watchEligibleItems'

/** All that the screens ask of the engine. An event for a stream that nobody has subscribed to is lost. */
export function SendOffersClient(dependencies: SendOffersDependencies) {
  return {
    getEligibleItems$: getEligibleItems$.bind(null, dependencies),
    saveFormDefaults: saveFormDefaults.bind(null, dependencies),
    getFormDefaults$: getFormDefaults$.bind(null, dependencies),
    watchEligibleItems$: watchEligibleItems$.bind(null, dependencies),
    bulkSendOffers$: bulkSendOffers$.bind(null, dependencies),
    filterBy,
    loadNextPage,
    reloadEligibleItems,
    runGetFormDefaults,
    runBulkSendOffers,
    track: dependencies.track,
  }
}

/** The client keeps its identity from log-in to log-out, so that no change of a setting cuts a run in two. */
export const [SendOffersClientContext, useSendOffersClient] = createRequiredContext<
  ReturnType<typeof SendOffersClient>
>('useSendOffersClient must be used within a SendOffersGlobalProvider')
