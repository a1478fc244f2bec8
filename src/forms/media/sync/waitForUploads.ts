import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { until } from '#/core/store/until'
import { GENERAL_PHOTOS, photosPathOf } from '../photoPaths'
import type { MediaStore } from '../store/createMediaStore'
import { allWithStatus, isBusy, isUploading, neverUploaded } from '../store/mediaSelectors'

const TEXTS = errorMessagesDict.mobile.assets

/**
 * Resolves once no photo is on its way; with `isBusy`, once no background is being removed either. Rejects
 * when an upload that it found has failed, or the item was closed meanwhile: whoever waited would go on
 * without photos that the seller counts on. A removal that fails leaves the photo as it was.
 */
export async function waitForUploads(store: MediaStore, isAwaited = isUploading): Promise<void> {
  if (!isAwaited(store.getState())) return
  const uploads = allWithStatus(store.getState(), 'pending', 'uploading').map(({ media }) => media.uid)

  await until(store, (state) => !isAwaited(state))

  const state = store.getState()
  if (Object.keys(state).length === 0) throw new TralixError(TEXTS.leftBeforeReady)
  const hasFailed = allWithStatus(state, 'error').some(({ media }) => uploads.includes(media.uid))
  if (hasFailed) throw new TralixError(TEXTS.notUploaded)
}

/**
 * Resolves once a marketplace can get all photos that the seller has given it. Rejects for one that was never
 * uploaded, however long ago that failed. One whose edit or removal failed goes up as it was.
 */
export async function waitForPhotosToList(store: MediaStore, marketplaceID: string): Promise<void> {
  await waitForUploads(store, isBusy)
  const lists = [GENERAL_PHOTOS, photosPathOf(marketplaceID)]
  if (neverUploaded(store.getState()).some(({ fieldName }) => lists.includes(fieldName))) {
    throw new TralixError(TEXTS.notUploaded)
  }
}
