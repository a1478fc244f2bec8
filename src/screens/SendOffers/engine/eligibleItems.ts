import { isEqual } from 'es-toolkit'
import { catchError, defer, EMPTY, filter, isEmpty, mergeMap, of, Subject, switchMap, tap, timer } from 'rxjs'
import { handleException } from '#/core/errors/handleException'
import { toNumber } from '#/core/numbers/toNumber'
import type { EligibleItemsPage } from '#/marketplaces/offers/eligibleItemToOffer'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'
import { sendOfferActions as actions } from '../store/sendOfferActions'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { runGetFormDefaults } from './formDefaults'
import { getHandlerConnection, getMarketplaceConnection } from './marketplaceConnection'
import type { SendOffersDependencies } from './SendOffersDependencies'
import { fetchEligibleItemsToOffer } from './sentOffers'

const DEBOUNCE_MS = 250

type SearchEvent =
  /** Opens a marketplace at its first page. */
  | { filter: 'activeMarketplace'; value: OfferMarketplace }
  /** Fetches the page that the pagination points to. The value is the time of asking. */
  | { filter: 'refresh'; value: number }

const searchEligibleItems$ = new Subject<SearchEvent>()

export const filterBy = (event: SearchEvent) => searchEligibleItems$.next(event)

export const loadNextPage = () => filterBy({ filter: 'refresh', value: Date.now() })

/** Empties the list and starts at the first page. */
export function reloadEligibleItems() {
  // Without an event between, opening the same marketplace again would count as a repetition.
  loadNextPage()
  filterBy({ filter: 'activeMarketplace', value: actions.getState().activeMarketplace })
}

/** Fills the list. An event ends all work for the one before, so no late answer reaches another list. */
export function getEligibleItems$(dependencies: SendOffersDependencies) {
  return defer(() => {
    let last: SearchEvent | undefined
    return searchEligibleItems$.pipe(
      // Opening the same marketplace again keeps its list, unless something of it is still to be loaded.
      filter(
        (event) => !isEqual(event, last) || sendOfferSelectors.defaultValues.loadFailed(actions.getState()),
      ),
      switchMap((event) => {
        last = event
        startSearch(dependencies, event)
        return timer(DEBOUNCE_MS).pipe(
          mergeMap(() => fetchPage(dependencies)),
          tap(storePage),
          isEmpty(),
          catchError((error) => {
            actions.setError(handleException(error).message)
            return of(true)
          }),
          tap((broughtNoPage) => {
            if (broughtNoPage) last = undefined
            actions.setIsLoading(false)
          }),
        )
      }),
    )
  })
}

function startSearch({ logger }: SendOffersDependencies, event: SearchEvent) {
  logger.debug('search eligibleItemsBy', event)
  actions.setIsLoading(true)
  actions.setError('')
  if (event.filter !== 'activeMarketplace') return
  actions.setActiveMarketplace(event.value)
  runGetFormDefaults(event.value)
}

function fetchPage({ marketplaceHandlers }: SendOffersDependencies) {
  const { activeMarketplace, pagination } = actions.getState()
  const connection = getHandlerConnection(activeMarketplace)
  if (!connection || getMarketplaceConnection(activeMarketplace)?.status !== 'connected') return EMPTY
  return fetchEligibleItemsToOffer(marketplaceHandlers[activeMarketplace], {
    connection,
    cursor: pagination.cursor,
    nextPage: pagination.currentPage,
  })
}

function storePage({ data, meta }: EligibleItemsPage) {
  const { activeMarketplace, pagination, totalByMarketplace } = actions.getState()
  actions.pushData(data)
  actions.updatePagination({ ...meta, currentPage: toNumber(meta.nextPage, pagination.currentPage + 1) })
  if (!totalByMarketplace[activeMarketplace])
    actions.setMarketplaceTotal(activeMarketplace, actions.getState().data.length)
}
