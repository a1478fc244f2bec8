import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { MediaStore } from '../store/createMediaStore'
import { allWithStatus, isUploading } from '../store/mediaSelectors'

/**
 * Resolves once no photo is on its way; with `isBusy`, once no background is being removed either. Rejects
 * when an upload that it found has failed, or the item was closed meanwhile: whoever waited would go on
 * without photos that the seller counts on. A removal that fails leaves the photo as it was.
 */
export async function waitForUploads(store: MediaStore, isAwaited = isUploading): Promise<void> {
  if (!isAwaited(store.getState())) return
  const uploads = allWithStatus(store.getState(), 'pending', 'uploading').map(({ media }) => media.uid)

  await new Promise<void>((resolve) => {
    const stop = store.subscribe(() => {
      if (isAwaited(store.getState())) return
      stop()
      resolve()
    })
  })

  const state = store.getState()
  const hasFailed = allWithStatus(state, 'error').some(({ media }) => uploads.includes(media.uid))
  if (hasFailed || Object.keys(state).length === 0) {
    throw new TralixError(errorMessagesDict.mobile.assets.notUploaded)
  }
}
