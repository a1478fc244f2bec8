import { noop } from 'es-toolkit'
import { useStore } from 'zustand'
import { LoadingSaved } from '#/components/loaders/LoadingSaved'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { useBackKey } from '#/components/navigation/useBackKey'
import { usePopupState } from '#/components/Popup/popupContexts'
import { useAISuggestionsState } from '#/forms/suggestions/aiSuggestionsStore'
import { useSaveState } from '#/forms/values/beforeSave'
import { useItemState } from '#/item/store/itemContexts'
import { useTemplatesSelectors } from '#/item/templates/templatesContexts'

/** An item that is left now would be created all the same. The request itself can be left, since it may hang. */
function LookingUp({ text }: { text: string }) {
  useBackKey(noop)
  return <LoadingSpinner text={text} />
}

/** Lies over every screen of the editor, and takes the touches, while the item is busy. */
export function Loading() {
  const { status, error } = useItemState()
  // An editor that was just opened is to be finished first: the save waits for it.
  const awaitsLookUps = useStore(
    useSaveState(),
    ({ isButtonBusy, openEditors }) => isButtonBusy && openEditors === 0,
  )
  const { isApplying } = useTemplatesSelectors()
  const suggestions = useAISuggestionsState().status
  // A sheet has a veil of its own, and tells of the action for which the item is being saved.
  if (usePopupState().view) return null
  if (isApplying() && !error) return <LoadingSpinner text="Applying..." />
  if (status === 'saved') return <LoadingSaved />
  if (status === 'saving' || status === 'creating') return <LoadingSpinner text={status} />
  if (awaitsLookUps && status === 'new') return <LookingUp text="creating" />
  if (awaitsLookUps && status === 'loaded') return <LookingUp text="saving" />
  if (status === 'loading' || suggestions === 'loadingStored') {
    // Opening takes a moment only, and a veil would make it a dark flash.
    return <LoadingSpinner text={status} style={{ backgroundColor: 'transparent' }} />
  }
  return suggestions === 'loading' ? <LoadingSpinner text="Fetching AI suggestions..." /> : null
}
