/*
 * Uploads one photo of a field and reports each stage to the store: the start, the progress, then
 * the new record or an error. `withUploadForm` supplies the body, made ahead or on the spot, and
 * `send` puts it to the server. The path in the answer becomes the `id` of the new record.
 */
import { round } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import type { ItemImage } from '#/model/item/ItemImage'
import type { MediaItem } from '../store/MediaItem'
import { uploadedMedia } from '../store/toMediaItems'
import type { MediaDependencies } from './MediaDependencies'
import { withUploadForm } from './uploadForms'

/** Never rejects: a failure is recorded on the photo, which keeps its file for another try. */
export async function uploadFile(dependencies: MediaDependencies, fieldName: string, media: MediaItem) {
  const { actions, device, logger } = dependencies
  const { uid, file, data: previous } = media
  try {
    if (!file) throw new Error('Missing media object')
    actions.uploadStart({
      fieldName,
      payload: { ...media, status: 'uploading', progress: 0, error: undefined },
    })

    const onProgress = (progress: number) => actions.onProgress({ fieldName, payload: { uid, progress } })
    const path = await withUploadForm(device, file, (form) => send(dependencies, form, onProgress))
    // An edited photo goes on pointing to its first picture: if the previous record is `b` with
    // `a` as its original, the new one refers to `a`, not to `b`.
    const image: ItemImage = {
      version: 3,
      id: path,
      originalMaxDimension: file.maxDimension,
      ...(previous && { originalImageMetadata: previous.originalImageMetadata ?? previous }),
    }
    logger.debug('File uploaded', { image })
    actions.onComplete({ fieldName, payload: uploadedMedia(uid, image) })
  } catch (thrown) {
    const error = handleException(thrown, errorMessagesDict.image.uploading, logger)
    // `media` still has its earlier `data`, so a failed edit leaves the stored record in the form.
    actions.onError({ fieldName, payload: { ...media, status: 'error', error } })
  }
}

async function send(
  { apiClient, logger }: MediaDependencies,
  form: FormData,
  onProgress: (percent: number) => void,
): Promise<string> {
  const { data } = await apiClient.put<{ path?: string }>('/api/media/upload', form, {
    // On a phone axios would call the form URL-encoded. Either platform adds the boundary itself.
    headers: { 'Content-Type': 'multipart/form-data' },
    onUploadProgress({ loaded, total }) {
      logger.debug('Upload progress', { loaded, total })
      // Without a `total` there is no percentage to report; 1 of 3 bytes gives 33.33.
      if (total) onProgress(round((loaded * 100) / total, 2))
    },
  })
  if (!data.path) throw new Error('The upload was answered without a path')
  return data.path
}
