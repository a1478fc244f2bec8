/*
 * Renders nothing and keeps the suggestions store in step with the open item. One hook announces
 * the item and loads its stored suggestions; the other turns an error in the store into a popup
 * with a retry.
 */
import { useEffect, useEffectEvent } from 'react'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { useAISuggestionsActions, useAISuggestionsState } from '#/forms/suggestions/aiSuggestionsStore'
import { useAISuggestionsAPI } from '#/forms/suggestions/useAISuggestionsAPI'
import { useGetAISuggestions } from './useGetAISuggestions'

function useStoredSuggestions(itemID: string) {
  const { itemOpened } = useAISuggestionsActions()
  const suggestionsAPI = useAISuggestionsAPI()
  const getStored = useEffectEvent(() => suggestionsAPI.getStored(itemID))

  useEffect(() => {
    itemOpened(itemID)
    // A new item has an empty identifier: the store is still told of it, but there is nothing to
    // load.
    if (itemID) getStored()
  }, [itemID, itemOpened])
}

function useFailurePopup() {
  const { itemID, error, failedRequest, images } = useAISuggestionsState()
  const { clearStatus } = useAISuggestionsActions()
  const { getStored } = useAISuggestionsAPI()
  const { getSuggestions } = useGetAISuggestions()
  const { setView, removeView } = usePopupActions()

  const retry = useEffectEvent(() => {
    removeView()
    // Loading stored suggestions is repeated as it was. Any other failure goes through the whole
    // of `getSuggestions` again, with its save, using the images now in the store.
    if (failedRequest === 'loadingStored') getStored(itemID)
    else getSuggestions(images)
  })

  useEffect(() => {
    if (!error) return
    const props = { title: 'Sorry, Something Went Wrong', message: error.message }
    setView({
      view: 'aiSuggestionsError',
      props: { ...props, onRetry: () => retry(), onClose: () => clearStatus() },
    })
  }, [error, setView, clearStatus])
}

/** Loads what was suggested for the open item earlier, and shows every failure to get suggestions. */
export function SuggestionEffects({ itemID = '' }: { itemID?: string }) {
  useStoredSuggestions(itemID)
  useFailurePopup()
  return null
}
