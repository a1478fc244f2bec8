import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { MediaStore } from '../store/createMediaStore'
import { allWithStatus, isUploading } from '../store/mediaSelectors'

/**
 * Resolves once no photo is on its way. Rejects when one of those that were has failed, or the item was
 * closed meanwhile: whoever waited would go on without photos that the seller counts on.
 */
export async function waitForUploads(store: MediaStore): Promise<void> {
  const awaited = allWithStatus(store.getState(), 'pending', 'uploading').map(({ media }) => media.uid)
  if (awaited.length === 0) return

  await new Promise<void>((resolve) => {
    const stop = store.subscribe(() => {
      if (isUploading(store.getState())) return
      stop()
      resolve()
    })
  })

  const state = store.getState()
  const hasFailed = allWithStatus(state, 'error').some(({ media }) => awaited.includes(media.uid))
  if (hasFailed || Object.keys(state).length === 0) {
    throw new TralixError(errorMessagesDict.mobile.assets.notUploaded)
  }
}
