import { Mutex, noop } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { cachedFiles } from '#/marketplaces/files/cachedFiles'
import type { DevicePhotos } from '../device/DevicePhotos'
import type { MediaFile } from '../store/MediaItem'

const copies = new WeakMap<MediaFile, Promise<string>>()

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

function scaledCopyOf(device: DevicePhotos, file: MediaFile): Promise<string> {
  const copy = copies.get(file) ?? scaleDown(device, file)
  copies.set(file, copy)
  return copy
}

/** Scales a photo while it waits, so that no upload has to. A failure is left for its upload to report. */
export function scaleAhead(device: DevicePhotos, file?: MediaFile) {
  if (file?.asPicked && !copies.has(file)) scaledCopyOf(device, file).catch(noop)
}

/** Lends `send` the file as it is to be uploaded. */
export async function withScaledCopy<Result>(
  device: DevicePhotos,
  file: MediaFile,
  send: (file: MediaFile) => Promise<Result>,
): Promise<Result> {
  if (!file.asPicked) return send(file)
  const uri = await scaledCopyOf(device, file).finally(() => copies.delete(file))
  return send({ ...file, uri }).finally(() => cachedFiles.remove(uri))
}
