/*
 * Runs the delisting of an item across marketplaces and boils its final state down to lines for
 * the seller. Listings with another action under way are set apart first, the rest are registered
 * as running, and the stream of states is awaited to its end. The result holds the named problems
 * and whether at least one marketplace succeeded.
 */
import { lastValueFrom, tap } from 'rxjs'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { useLatest } from '#/core/hooks/useLatest'
import {
  type DelistAllArgs,
  type DelistAllState,
  type DelistProgress,
  delistErrorText,
} from '#/item/listing/delistAll'
import { isActionRunning, whileRunning } from '#/item/listing/runningActions'
import { useItemAPI } from '#/item/useItemAPI'
import { useNoticeExpiredConnection } from '#/marketplaces/connections/useNoticeExpiredConnection'
import type { Item } from '#/model/item/Item'
import { marketplacesOnSale } from '#/model/listing/marketplacesOnSale'
import { MARKETPLACES, type Marketplace } from '#/model/marketplaces/marketplaces'
import { withMarketplaceName } from './actionPopups'

export const NOTHING_LIVE = 'There is no listing left to delist.'

/** For a line that begins with the marketplace's name, and so needs no identifier. */
export function delistProblem(marketplaceID: Marketplace, progress: DelistProgress): string {
  // With "ebay", a text starting "Marketplace ebay is not" becomes "Marketplace is not", since the
  // line already opens with the name. Texts without that phrase pass unchanged.
  const text = delistErrorText(progress) ?? errorMessagesDict.delist.error
  return text.replace(`Marketplace ${marketplaceID} is not`, 'Marketplace is not')
}

interface Options extends Pick<DelistAllArgs, 'source' | 'feature'> {
  /** What to say of a listing on which another action is running. */
  whenBusy?: string
  onProgress?(state: DelistAllState): void
}

/** Gives the function that takes down all listings of an item, and names those that may still be on sale. */
export function useDelistEverywhere() {
  const api = useItemAPI()
  const noticeExpiredConnection = useLatest(useNoticeExpiredConnection())

  return async function delistEverywhere(item: Item, { whenBusy, onProgress, ...origin }: Options) {
    const statusAt = (id: Marketplace) => item.listings[id]?.status
    // Busy covers an action running in this app as well as a stored status of queue or listing. It
    // is worked out before whileRunning, which would otherwise make this very run count as busy.
    const busy = MARKETPLACES.filter(
      (id) => isActionRunning(item.itemID, id) || statusAt(id)?.queue || statusAt(id)?.listing,
    )
    const live = marketplacesOnSale(item).filter((id) => !busy.includes(id))
    const state = await whileRunning(item.itemID, live, () => {
      const [states] = api.delistAll({ item, ...origin })
      // Waits for the stream to complete and keeps its last state, while onProgress sees each
      // state on the way. A stream that ends without a value rejects.
      return lastValueFrom(states.pipe(tap(onProgress)))
    })

    const problems = MARKETPLACES.flatMap((id) => {
      const { status, error, account } = state[id]
      // An array here holds the marketplace's messages, which may tell of an expired connection;
      // other kinds of error are not passed on.
      if (Array.isArray(error)) noticeExpiredConnection.current(id, error, account)
      // The busy text takes precedence over an error. Without whenBusy, a busy listing gets a line
      // only if its state is an error.
      const problem = (busy.includes(id) && whenBusy) || (status === 'error' && delistProblem(id, state[id]))
      return problem ? [withMarketplaceName(id, problem)] : []
    })
    return { problems, hasDelisted: MARKETPLACES.some((id) => state[id].status === 'success') }
  }
}
