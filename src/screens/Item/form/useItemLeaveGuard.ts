import { useFormState } from 'react-hook-form'
import { useLeaveGuard } from '#/components/leaveGuard/useLeaveGuard'
import { useMediaSelector } from '#/forms/media/store/mediaContexts'
import { allWithStatus, isBGRProcessing, isUploading } from '#/forms/media/store/mediaSelectors'
import type { MediaState } from '#/forms/media/store/mediaState'
import { useSaveItem } from './useSaveItem'

/** What a save would go without. It waits for uploads; for backgrounds, only a listing does. */
function photoWarning(state: MediaState): string | undefined {
  const failed = allWithStatus(state, 'error').length
  if (failed > 0) {
    return `${failed === 1 ? '1 photo' : `${failed} photos`} could not be uploaded and will be left out.`
  }
  return isBGRProcessing(state) ? 'Photos whose background is still being removed will keep it.' : undefined
}

export function useItemLeaveGuard() {
  const { isDirty } = useFormState()
  const hasUploads = useMediaSelector(isUploading)
  const warning = useMediaSelector(photoWarning)
  const saveItem = useSaveItem()

  const save = () => saveItem({ skipNavigate: true }).then(() => true)

  return useLeaveGuard(isDirty || hasUploads || Boolean(warning), { subject: 'item', warning, save })
}
