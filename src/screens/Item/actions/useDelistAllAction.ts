import { lastValueFrom } from 'rxjs'
import type { ItemActions } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { useLatest } from '#/core/hooks/useLatest'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { type DelistProgress, delistErrorText } from '#/item/listing/delistAll'
import { isActionRunning, whileRunning } from '#/item/listing/runningActions'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useItemAPI } from '#/item/useItemAPI'
import { connectionState } from '#/marketplaces/connections/store/connectionState'
import type { Item } from '#/model/item/Item'
import type { Listing } from '#/model/item/Listing'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import { useSaveItem } from '../form/useSaveItem'
import { useInAppReview } from '../popups/useInAppReview'
import { about, errorsPopup, failurePopup, progressPopup } from './actionPopups'
import { DELISTING } from './listingActions'
import { useNoticeExpiredConnection } from './useNoticeExpiredConnection'

const STILL_BUSY = 'Another action is still running here. Please delist again when it has ended.'
const NOTHING_LIVE = 'There is no listing left to delist.'

/** Why a listing may still be on sale, also one that the operation passed over. */
function problemOf(listing: Listing | undefined, progress: DelistProgress, wasBusy: boolean) {
  if (wasBusy || listing?.status?.queue || listing?.status?.listing) return STILL_BUSY
  if (listing?.status?.listed && !listing.listedID) return errorMessagesDict.delist.noItemId
  if (progress.status === 'error') return delistErrorText(progress) ?? errorMessagesDict.delist.error
  return undefined
}

const withName = (name: string, problem: string) =>
  problem.startsWith(name) ? problem : `${name}: ${problem}`

export function useDelistAllAction(): Pick<ItemActions, 'delistAll'> {
  const api = useItemAPI()
  const { requestReviewIfNeeded } = useInAppReview()
  const { setView, replaceView, announce } = usePopupActions()
  const store = useItemSelectors()
  const latest = useLatest({
    save: useSaveItem(),
    noticeExpiredConnection: useNoticeExpiredConnection(),
  })

  async function delistAll() {
    const progress = progressPopup('general', 'delisting', DELISTING, 'overview')
    setView(progress)
    let item: Item
    try {
      // The progress sheet leads away from the form.
      item = await latest.current.save()
    } catch (failure) {
      return announce(failurePopup('general', failure), store.item()?.generalDetails.title)
    }

    const busy = MARKETPLACES.filter((id) => isActionRunning(item.itemID, id))
    const live = MARKETPLACES.filter((id) => item.listings[id]?.status?.listed && !busy.includes(id))
    const state = await whileRunning(item.itemID, live, () => {
      const { marketplaces } = connectionState.getState()
      const [states] = api.delistAll({ item, marketplaces, source: 'item_actions' })
      return lastValueFrom(states)
    })

    const problems = MARKETPLACES.flatMap((id) => {
      const { error } = state[id]
      if (Array.isArray(error)) latest.current.noticeExpiredConnection(id, error)
      const problem = problemOf(item.listings[id], state[id], busy.includes(id))
      return problem ? [withName(marketplaceNames(id), problem)] : []
    })
    if (problems.length) return announce(errorsPopup('general', problems), item.generalDetails.title)
    if (!MARKETPLACES.some((id) => state[id].status === 'success'))
      return setView({ view: 'tooltipHelper', props: { ...about('general'), text: NOTHING_LIVE } })
    replaceView(progress)
    requestReviewIfNeeded()
  }

  const listings = Object.values(store.item()?.listings ?? {})
  if (!listings.some((listing) => listing?.status?.listed || listing?.status?.sold)) return {}
  return { delistAll }
}
