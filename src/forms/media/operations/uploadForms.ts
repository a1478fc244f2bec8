import { Mutex, noop } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { cachedFiles } from '#/marketplaces/files/cachedFiles'
import type { DevicePhotos } from '../device/DevicePhotos'
import type { MediaFile } from '../store/MediaItem'

const madeAhead = new WeakMap<MediaFile, ReturnType<typeof makeForm>>()

// One at a time: a browser unpacks a photo whole, which for a good camera's is 200 MB.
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

async function makeForm(device: DevicePhotos, file: MediaFile) {
  const scaled = file.asPicked ? await scaleDown(device, file) : undefined
  const form = new FormData()
  await device.appendToForm(form, 'media', { ...file, uri: scaled ?? file.uri })
  return { form, scaled }
}

/** Gets a photo ready while it waits, so that its turn is spent sending. A failure is left for then. */
export function prepareUpload(device: DevicePhotos, file?: MediaFile) {
  if (!file || madeAhead.has(file)) return
  const making = makeForm(device, file)
  madeAhead.set(file, making)
  making.catch(noop)
}

/** Lends `send` the body of the file's upload. */
export async function withUploadForm<Result>(
  device: DevicePhotos,
  file: MediaFile,
  send: (form: FormData) => Promise<Result>,
): Promise<Result> {
  const making = madeAhead.get(file) ?? makeForm(device, file)
  madeAhead.delete(file)
  const { form, scaled } = await making
  return send(form).finally(() => scaled && cachedFiles.remove(scaled))
}
