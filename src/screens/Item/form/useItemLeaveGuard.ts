/*
 * Guards the way out of an item with unsaved edits, running uploads or photos that a save would
 * not fully include. The warning is derived from the media store, and the guard gets a save that
 * stays on the screen.
 */
import { useFormState } from 'react-hook-form'
import { useLeaveGuard } from '#/components/leaveGuard/useLeaveGuard'
import { useMediaSelector } from '#/forms/media/store/mediaContexts'
import {
  allWithStatus,
  isBGRProcessing,
  isUploading,
  neverUploaded,
} from '#/forms/media/store/mediaSelectors'
import type { MediaState } from '#/forms/media/store/mediaState'
import { useSaveItem } from './useSaveItem'

/** What a save would go without. It waits for uploads; for backgrounds, only a listing does. */
function photoWarning(state: MediaState): string | undefined {
  const leftOut = neverUploaded(state).length
  if (leftOut > 0) {
    return `${leftOut === 1 ? '1 photo' : `${leftOut} photos`} could not be uploaded and will be left out.`
  }
  // Reached only when no photo would be left out entirely: one warning is given, the gravest loss
  // first.
  if (allWithStatus(state, 'error').length > 0)
    return 'Photos whose edits could not be uploaded will stay as they were.'
  return isBGRProcessing(state) ? 'Photos whose background is still being removed will keep it.' : undefined
}

export function useItemLeaveGuard() {
  const { isDirty } = useFormState()
  const hasUploads = useMediaSelector(isUploading)
  const warning = useMediaSelector(photoWarning)
  const saveItem = useSaveItem()

  // Gives true only once the item is stored; a failed save rejects instead.
  const save = () => saveItem({ skipNavigate: true }).then(() => true)

  // A warning alone is enough to ask, even when the form has no edits.
  return useLeaveGuard(isDirty || hasUploads || Boolean(warning), { subject: 'item', warning, save })
}
