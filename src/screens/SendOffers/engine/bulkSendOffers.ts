import { chunk } from 'es-toolkit'
import {
  catchError,
  concat,
  concatMap,
  defer,
  EMPTY,
  filter,
  finalize,
  map,
  merge,
  mergeMap,
  type Observable,
  retry,
  Subject,
  tap,
  timer,
} from 'rxjs'
import { handleException } from '#/core/errors/handleException'
import type { OfferFormValues, TralixOffer } from '#/marketplaces/offers/TralixOffer'
import { sendOfferActions as actions } from '../store/sendOfferActions'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { sendOffersState } from '../store/sendOffersState'
import { loadNextPage } from './eligibleItems'
import { validateOfferFormValues } from './offerFormValuesSchema'
import type { SendOffersDependencies } from './SendOffersDependencies'
import { type Group, sendGroup, showResults, trackOfferSentEvent } from './sendGroup'
import { listingKey, noteSaved } from './sentOffers'

const BULK_SEND_OFFERS_CONFIG = {
  /** Items in one call of the handler. */
  buffer: 5,
  /** Calls at the same time. */
  concurrency: 2,
  delay: 200,
  delayToRefresh: 2500,
  saveRetries: 3,
  delayToSaveAgain: 1000,
}

interface BulkSendRequest extends Group {
  /** How many items the list held. */
  totalItems: number
}

/** A request from its arrival to its end. It keeps its own account, since leaving the tab empties the batch. */
interface Run extends BulkSendRequest {
  startedAt: number
  isStopped: boolean
  /** The message of the first call that failed as a whole. */
  failure?: string
  /** The items of the groups that the handler has answered. */
  answered: Set<string>
  offersSent: number
}

const bulkSendOffersEvent$ = new Subject<BulkSendRequest>()

/** Asks for offers on the selected items. Values that break a rule end as the batch's error. */
export function runBulkSendOffers(formValues: OfferFormValues): void {
  actions.batch.setErrors('')
  try {
    const state = actions.getState()
    bulkSendOffersEvent$.next({
      marketplaceId: state.activeMarketplace,
      items: sendOfferSelectors.selectedItems(state),
      values: validateOfferFormValues(state.activeMarketplace, formValues),
      totalItems: state.data.length,
    })
  } catch (error) {
    actions.batch.setErrors(handleException(error).message)
  }
}

/** Runs the requests one after another. Unsubscribing ends a run where it stands: nothing more is sent or saved. */
export function bulkSendOffers$(dependencies: SendOffersDependencies): Observable<unknown> {
  return defer(() => {
    /** Running or queued. */
    const open = new Set<Run>()
    const toSave$ = new Subject<TralixOffer[]>()
    const stopListening = sendOffersState.subscribe(({ batch }) => {
      if (batch.stopExecution) for (const run of open) run.isStopped = true
    })

    const runs$ = bulkSendOffersEvent$.pipe(
      map((request) => toRun(request, open)),
      filter(({ items }) => items.length > 0),
      tap((run) => initializeBatch(run, open)),
      concatMap((run) =>
        concat(
          sendOffers(dependencies, run).pipe(
            tap({
              next: (results) => toSave$.next(keepsOwnHistory(dependencies, run) ? [] : results),
              complete: () => completeRun(dependencies, run, open),
            }),
          ),
          refreshEligibleItems(run),
        ),
      ),
    )
    // Beside the runs: an offer is sent whether or not the history can be reached.
    const saves$ = toSave$.pipe(
      filter((results) => results.length > 0),
      concatMap((results) => saveOffers(dependencies, results)),
    )
    return merge(saves$, runs$).pipe(finalize(stopListening))
  })
}

const keepsOwnHistory = ({ marketplaceHandlers }: SendOffersDependencies, { marketplaceId }: Group) =>
  marketplaceHandlers[marketplaceId].type === 'api'

const isOnScreen = ({ marketplaceId }: Group) => actions.getState().activeMarketplace === marketplaceId

function toRun(request: BulkSendRequest, open: Set<Run>): Run {
  const taken = new Set([...open].flatMap(({ items }) => items.map(listingKey)))
  const items = request.items.filter((item) => !taken.has(listingKey(item)))
  return { ...request, items, startedAt: Date.now(), isStopped: false, answered: new Set(), offersSent: 0 }
}

function initializeBatch(run: Run, open: Set<Run>) {
  open.add(run)
  actions.batch.setMarketplaceIsLoading(run.marketplaceId, true)
  actions.resetSelectedItems()
  actions.batch.initializeItems(run)
  actions.setMarketplaceTotal(run.marketplaceId, run.totalItems)
  actions.setCancelPopupMode(null)
}

/** Emits each group's results. After a stop or a failure no group starts, but those under way are heard out. */
function sendOffers(dependencies: SendOffersDependencies, run: Run): Observable<TralixOffer[]> {
  const { delay, buffer, concurrency } = BULK_SEND_OFFERS_CONFIG
  const send = (group: Group) =>
    defer(() => sendGroup(dependencies, group)).pipe(
      tap((results) => {
        for (const { itemId } of group.items) run.answered.add(itemId)
        run.offersSent += results.filter(({ status }) => status === 'SENT').length
        showResults(group, results)
        for (const result of results) trackOfferSentEvent(dependencies, result)
      }),
      catchError((error) => {
        run.failure ??= handleException(error).message
        // The web API may have sent them and only its answer be lost. The refresh brings back those still due.
        if (keepsOwnHistory(dependencies, run) && isOnScreen(run))
          actions.removeOfferedItems(group.items.map(({ itemId }) => itemId))
        return EMPTY
      }),
    )

  return timer(delay).pipe(
    mergeMap(() => chunk(run.items, buffer)),
    mergeMap((items) => (run.isStopped || run.failure ? EMPTY : send({ ...run, items })), concurrency),
  )
}

function saveOffers(dependencies: SendOffersDependencies, results: TralixOffer[]) {
  const { saveRetries, delayToSaveAgain } = BULK_SEND_OFFERS_CONFIG
  return defer(() => dependencies.serverClient.offers.saveOffers(results)).pipe(
    retry({ count: saveRetries, delay: (_, attempt) => timer(delayToSaveAgain * 2 ** (attempt - 1)) }),
    tap(() => noteSaved(results)),
    catchError((error) => {
      handleException(error, undefined, dependencies.logger)
      return EMPTY
    }),
  )
}

function completeRun({ track }: SendOffersDependencies, run: Run, open: Set<Run>) {
  const { marketplaceId, items, failure: error } = run
  open.delete(run)
  if (error) {
    const unanswered = items.filter(({ itemId }) => !run.answered.has(itemId))
    actions.batch.setItemsAsCompleted(unanswered.map((item) => ({ item, error })))
  }
  const hasNextRun = [...open].some((next) => next.marketplaceId === marketplaceId)
  actions.batch.setMarketplaceIsLoading(marketplaceId, hasNextRun)
  track('Sending Offers Completed', {
    marketplace_id: marketplaceId,
    offers: items.length,
    time_to_complete: Math.max(0, Date.now() - run.startedAt),
    offers_sent: run.offersSent,
  })
}

function refreshEligibleItems(run: Run) {
  return defer(() => (isOnScreen(run) ? timer(BULK_SEND_OFFERS_CONFIG.delayToRefresh) : EMPTY)).pipe(
    filter(() => isOnScreen(run)),
    tap(() => {
      actions.resetPagination()
      loadNextPage()
    }),
  )
}
