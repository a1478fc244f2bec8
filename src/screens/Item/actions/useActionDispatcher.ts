/*
 * Turns a press on a listing action into one guarded run. The returned dispatch first turns down
 * what cannot start, then shows progress and hands over to attempt, which saves the form, settles
 * the connection and runs the action. Attempt turns refusals and thrown failures alike into a
 * popup request, so dispatch has a single result to judge: a request is announced, and nothing
 * means success. Both read the item, status, connection and save function through one latest ref,
 * because the press may come long after the render that made them.
 */
import { useFormContext } from 'react-hook-form'
import type { PopupRequest } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { TralixError } from '#/core/errors/TralixError'
import { useLatest } from '#/core/hooks/useLatest'
import { useCategorySpecificsState } from '#/forms/specifics/store/categorySpecificsStore'
import { specificsFor } from '#/forms/specifics/store/specificsFor'
import { errorsOf } from '#/forms/values/formInternals'
import { CHANGED_MEANWHILE } from '#/item/listing/listingRules'
import { isActionRunning, whileRunning } from '#/item/listing/runningActions'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useItemAPI } from '#/item/useItemAPI'
import { knownConnection } from '#/marketplaces/connections/knownConnection'
import { connectionState } from '#/marketplaces/connections/store/connectionState'
import { connectionsSelectors } from '#/marketplaces/connections/store/connectionsSelectors'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { useNoticeExpiredConnection } from '#/marketplaces/connections/useNoticeExpiredConnection'
import { statusOf } from '#/model/listing/listingState'
import { useSaveItem } from '../form/useSaveItem'
import { useInAppReview } from '../popups/useInAppReview'
import { useShowMQModalIfNeeded } from '../popups/useShowMQModalIfNeeded'
import {
  attemptMessagesPopup,
  errorsPopup,
  failurePopup,
  notConnectedPopup,
  progressPopup,
} from './actionPopups'
import { formObjections, setFormErrors } from './formErrors'
import type { ActionPlace, ActionRun, ListingAction } from './listingActions'

/**
 * The one road from a press to an operation on a listing: it saves the seller's edits, runs the action
 * and shows how that ended. It never rejects.
 */
export function useActionDispatcher(marketplaceID: string, place: ActionPlace) {
  const api = useItemAPI()
  const { requestReviewIfNeeded } = useInAppReview()
  const { control, clearErrors, setError } = useFormContext()
  const { setView, removeView, replaceView, announce } = usePopupActions()
  const store = useItemSelectors()
  // Fixed at the render that offered the action, unlike latest.current.status. A difference
  // between the two means that the listing has changed since the menu was drawn.
  const offeredFor = store.listingStatus(marketplaceID)
  // A menu holds the functions of the moment at which it opened, and an action may take minutes.
  const latest = useLatest({
    item: store.item(),
    status: offeredFor,
    connection: useMarketplaceConnection(marketplaceID),
    specifics: useCategorySpecificsState(),
    save: useSaveItem(),
    noticeExpiredConnection: useNoticeExpiredConnection(),
    showMQModalIfNeeded: useShowMQModalIfNeeded(),
  })

  /** Gives the popup that tells of a failure, or nothing after a success. */
  async function attempt(
    action: ListingAction,
    connection: ActionRun['args']['marketplace'],
    showProgress: ActionRun['showProgress'],
  ): Promise<PopupRequest | undefined> {
    // The listing is judged anew: an old error may have been mended through another field.
    if (action.publishes) clearErrors(['generalDetails', `listings.${marketplaceID}`])
    try {
      const toListOn = action.publishes && marketplaceID
      const needsEdits = Boolean(toListOn)
      // For an action that does not publish, toListOn is undefined and needsEdits false, so the
      // save is not told of a marketplace to list on.
      let item = await latest.current.save({ activeFormID: marketplaceID, toListOn, needsEdits })
      let marketplace = connection
      if (action.remote && connection.status !== 'connected') {
        // The connection from the render may be out of date, so it is looked up before the action
        // is given up. An action without remote skips this and runs with whatever connection it
        // was given.
        const known = await knownConnection(marketplaceID)
        if (known?.status !== 'connected') return notConnectedPopup(marketplaceID, action.remote.verb)
        marketplace = known
        // That may have taken a while, and what goes is the item as it is now.
        item = await api.getItem(item.itemID)
        // The check in dispatch came before the wait for the connection, so the status is compared
        // once more on the freshly read item.
        if (statusOf(item.listings[known.marketplaceID]) !== offeredFor)
          throw new TralixError(CHANGED_MEANWHILE)
      }
      // Read from the item as saved or refetched, so that the specifics belong to the category
      // that is really sent.
      const category = item.listings[marketplace.marketplaceID].overrides.categoryV2
      const categorySpecifics = specificsFor(latest.current.specifics, marketplaceID, category?.id)
      // A press in the overview has one common source; in the form it is the action's own, which
      // is undefined for list and relist.
      const source = place === 'overview' ? 'item_actions' : action.formSource
      const args = { item, marketplaceID, marketplace, categorySpecifics, source }

      // Messages mean that the marketplace refused; a run that gives nothing has succeeded.
      const messages = await action.run({ api, args, showProgress })
      if (!messages) return undefined
      latest.current.noticeExpiredConnection(marketplaceID, messages, marketplace.user)
      return attemptMessagesPopup(marketplaceID, messages)
    } catch (failure) {
      // Fields are marked for a validation failure only, while the popup is built whatever was
      // thrown.
      setFormErrors(failure, setError)
      return failurePopup(marketplaceID, failure)
    }
  }

  return async function dispatch(action: ListingAction): Promise<void> {
    const { item, status, connection } = latest.current
    const itemID = item?.itemID
    const { remote, afterSuccess } = action
    // A second press during a run ends here without a popup.
    if (!connection || isActionRunning(itemID, marketplaceID)) return
    // It may have sold, or been listed from another device, while the menu was open.
    if (status !== offeredFor) return setView(errorsPopup(marketplaceID, [CHANGED_MEANWHILE]))
    // Only a connection known to be missing stops the press here. Other states short of connected
    // go on to attempt, which looks the connection up.
    if (remote && connectionsSelectors.standing(connectionState.getState(), marketplaceID) === 'missing') {
      return setView(notConnectedPopup(marketplaceID, remote.verb))
    }
    // This has to come before attempt, whose clearErrors would wipe the very errors that are read
    // here.
    const objections = action.publishes ? formObjections(errorsOf(control), marketplaceID) : []
    if (objections.length > 0) return setView(errorsPopup(marketplaceID, objections))

    let progress: PopupRequest | undefined
    // Remembers the popup now on show, so that a later step replaces that one. For delist &
    // relist, the first call shows the delisting and the second swaps it for the listing.
    const showProgress: ActionRun['showProgress'] = (view) => {
      const next = progressPopup(marketplaceID, view, remote?.description[place], place)
      if (progress) replaceView(progress, next)
      else setView(next)
      progress = next
    }
    // An action that asks no marketplace has no progress to show, so the menu just closes.
    if (remote) showProgress(remote.firstView)
    else removeView()

    const failure = await whileRunning(itemID, [marketplaceID], () =>
      attempt(action, connection, showProgress),
    )
    // Returning here also skips the multi-quantity notice and the review request, which belong to
    // a success.
    if (failure) return announce(failure, latest.current.item?.generalDetails.title)

    if (progress) replaceView(progress)
    if (afterSuccess?.explainsMultiQuantity) latest.current.showMQModalIfNeeded()
    if (afterSuccess?.asksForReview) requestReviewIfNeeded()
  }
}
