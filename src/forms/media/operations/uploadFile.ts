import { Mutex, round } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { cachedFiles } from '#/marketplaces/files/cachedFiles'
import type { ItemImage } from '#/model/item/ItemImage'
import type { DevicePhotos } from '../device/DevicePhotos'
import type { MediaFile, MediaItem } from '../store/MediaItem'
import { uploadedMedia } from '../store/toMediaItems'
import type { MediaDependencies } from './MediaDependencies'

/** Never rejects: a failure is recorded on the photo, which keeps its file for another try. */
export async function uploadFile(dependencies: MediaDependencies, fieldName: string, media: MediaItem) {
  const { actions, logger } = dependencies
  const { uid, file, data: previous } = media
  try {
    if (!file) throw new Error('Missing media object')
    actions.uploadStart({
      fieldName,
      payload: { ...media, status: 'uploading', progress: 0, error: undefined },
    })

    const path = await send(dependencies, file, (progress) =>
      actions.onProgress({ fieldName, payload: { uid, progress } }),
    )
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
    actions.onError({ fieldName, payload: { ...media, status: 'error', error } })
  }
}

async function send(
  { apiClient, device, logger }: MediaDependencies,
  file: MediaFile,
  onProgress: (percent: number) => void,
): Promise<string> {
  const uri = file.asPicked ? await scaleDown(device, file) : file.uri
  try {
    const form = new FormData()
    await device.appendToForm(form, 'media', { ...file, uri })
    const { data } = await apiClient.put<{ path?: string }>('/api/media/upload', form, {
      // On a phone axios would call the form URL-encoded. Either platform adds the boundary itself.
      headers: { 'Content-Type': 'multipart/form-data' },
      onUploadProgress({ loaded, total }) {
        logger.debug('Upload progress', { loaded, total })
        if (total) onProgress(round((loaded * 100) / total, 2))
      },
    })
    if (!data.path) throw new Error('The upload was answered without a path')
    return data.path
  } finally {
    if (uri !== file.uri) cachedFiles.remove(uri)
  }
}

// Unpacked, one photo of a good camera fills 200 MB. Three at once would end the app.
const scaling = new Mutex()

async function scaleDown(device: DevicePhotos, { uri, maxDimension }: MediaFile): Promise<string> {
  await scaling.acquire()
  try {
    return await device.toJpeg(uri, maxDimension)
  } catch (error) {
    throw TralixError.fromError(error, errorMessagesDict.mobile.assets.unreadable)
  } finally {
    scaling.release()
  }
}
