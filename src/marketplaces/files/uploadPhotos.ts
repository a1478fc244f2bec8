import { delay, Semaphore } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { TralixWebRequestError } from '#/marketplaces/requests/TralixWebRequestError'
import type { ItemImage } from '#/model/item/ItemImage'
import type { Download, FileReference, MultipartPart, UploadBody } from './FileTransfer'
import { DOWNLOADS_AT_ONCE, downloadImage } from './listingPhotos'

const RETRY_AFTER_MS = 500

/** A cached file, and which of the listing's photos it holds. `index` counts from 0. */
export type Photo = FileReference & { fileName: string; image: ItemImage; index: number }

export type UploadOptions = {
  atOnce?: number
  /** From this index on, a photo waits for all before it. */
  oneByOneFrom?: number
  /** Of each download and each upload. A `TralixError` other than `photoNotUploaded` is not tried again. */
  tries?: number
  fileName?(image: ItemImage): string
}

/**
 * Takes each photo from our image server to a marketplace, and gives what `upload` gave, in the photos' order.
 * The device holds three files, or as many as go up at once. The first failure stops the rest, and no file
 * outlives the call.
 */
export async function uploadPhotos<Uploaded>(
  context: MarketplaceHandlerContext,
  images: readonly ItemImage[],
  upload: (photo: Photo) => Promise<Uploaded>,
  { atOnce = 2, oneByOneFrom = images.length, tries = 1, fileName = () => 'photo.jpg' }: UploadOptions = {},
): Promise<Uploaded[]> {
  const files = new Semaphore(Math.max(DOWNLOADS_AT_ONCE, atOnce))
  const uploads = new Semaphore(Math.max(1, atOnce))
  const transfers: Promise<void>[] = []
  const uploaded: Uploaded[] = []
  const failures: unknown[] = []

  async function keepTrying<Done>(step: () => Promise<Done>, triesLeft = tries): Promise<Done> {
    try {
      return await step()
    } catch (error) {
      const isFinal = error instanceof TralixError && !(error instanceof PhotoNotUploadedError)
      if (isFinal || triesLeft <= 1 || failures.length > 0) throw error
      await delay(RETRY_AFTER_MS)
      return keepTrying(step, triesLeft - 1)
    }
  }

  async function transfer(image: ItemImage, index: number) {
    await files.acquire()
    // Queued before the download, so that a small photo does not overtake the ones before it.
    const turn = uploads.acquire()
    let file: Download | undefined
    try {
      if (failures.length > 0) return
      file = await keepTrying(() => downloadImage(context, image).catch(failTransfer))
      const photo = { ...file.formDataPath, fileName: fileName(image), image, index }
      await turn
      if (index >= oneByOneFrom) await Promise.all(transfers.slice(0, index))
      if (failures.length === 0) uploaded[index] = await keepTrying(() => upload(photo))
    } catch (error) {
      failures.push(error)
    } finally {
      await turn
      uploads.release()
      files.release()
      file?.clearCachedFile()
    }
  }

  transfers.push(...images.map(transfer))
  await Promise.all(transfers)
  if (failures.length > 0) throw failures[0]
  return uploaded
}

export const photoPart = (
  name: string,
  { path, fileName }: Pick<Photo, 'path' | 'fileName'>,
): MultipartPart => ({
  name,
  data: { path },
  filename: fileName,
  type: 'image/jpeg',
})

type Upload = { method?: 'POST' | 'PUT'; url: string; body: UploadBody; headers: Record<string, string> }

/**
 * Sends a multipart form, or one file as raw bytes. Gives the answer's text, and fails on a refusal as every
 * other request to a marketplace does.
 */
export async function uploadFile(
  { uploadImageFetch }: MarketplaceHandlerContext,
  { method = 'POST', url, body, headers }: Upload,
): Promise<string> {
  const { data, respInfo } = await uploadImageFetch(method, url, body, headers).catch(failTransfer)
  const { status } = respInfo
  if (status >= 200 && status < 300) return data
  throw new TralixWebRequestError({
    status,
    statusText: '',
    data,
    headers: {},
    // The query of an upload's address holds a signature or a token.
    config: { url: url.split('?')[0], method, headers: {} },
  })
}

export class PhotoNotUploadedError extends TralixError {}

export function photoNotUploaded(cause?: unknown): TralixError {
  const { options, ctx } = TralixError.fromError(cause, undefined, { allowRetry: true })
  return new PhotoNotUploadedError(errorMessagesDict.image.uploading, options, ctx)
}

function failTransfer(cause: unknown): never {
  throw photoNotUploaded(cause)
}
