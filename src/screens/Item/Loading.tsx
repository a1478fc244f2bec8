import { LoadingSaved } from '#/components/loaders/LoadingSaved'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { usePopupState } from '#/components/Popup/popupContexts'
import { useAISuggestionsState } from '#/forms/suggestions/aiSuggestionsStore'
import { useItemState } from '#/item/store/itemContexts'
import { useTemplatesSelectors } from '#/item/templates/templatesContexts'

/** Lies over every screen of the editor, and takes the touches, while the item is busy. */
export function Loading() {
  const { status, error } = useItemState()
  const { isApplying } = useTemplatesSelectors()
  const suggestions = useAISuggestionsState().status
  // A sheet has a veil of its own, and tells of the action for which the item is being saved.
  if (usePopupState().view) return null
  if (isApplying() && !error) return <LoadingSpinner text="Applying..." />
  if (status === 'saved') return <LoadingSaved />
  if (status === 'saving' || status === 'creating') return <LoadingSpinner text={status} />
  if (status === 'loading' || suggestions === 'loadingStored') {
    // Opening takes a moment only, and a veil would make it a dark flash.
    return <LoadingSpinner text={status} style={{ backgroundColor: 'transparent' }} />
  }
  return suggestions === 'loading' ? <LoadingSpinner text="Fetching AI suggestions..." /> : null
}
