import { Semaphore } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { TralixWebRequestError } from '#/marketplaces/requests/TralixWebRequestError'
import type { ItemImage } from '#/model/item/ItemImage'
import type { Download, FileReference, MultipartPart } from './FileTransfer'
import { DOWNLOADS_AT_ONCE, downloadImage } from './listingPhotos'

const UPLOADS_AT_ONCE = 2

/**
 * Takes each photo from our image server to a marketplace, and gives what `upload` gave, in the photos' order.
 * The device holds three files at most. The first failure stops the rest, and no file outlives the call.
 */
export async function uploadPhotos<Uploaded>(
  context: MarketplaceHandlerContext,
  images: readonly ItemImage[],
  upload: (photo: FileReference) => Promise<Uploaded>,
): Promise<Uploaded[]> {
  const files = new Semaphore(DOWNLOADS_AT_ONCE)
  const uploads = new Semaphore(UPLOADS_AT_ONCE)
  const uploaded: Uploaded[] = []
  const failures: unknown[] = []

  async function transfer(image: ItemImage, index: number) {
    await files.acquire()
    // Queued before the download, so that a small photo does not overtake the ones before it.
    const turn = uploads.acquire()
    let photo: Download | undefined
    try {
      if (failures.length > 0) return
      photo = await downloadImage(context, image).catch(failTransfer)
      await turn
      if (failures.length === 0) uploaded[index] = await upload(photo.formDataPath)
    } catch (error) {
      failures.push(error)
    } finally {
      await turn
      uploads.release()
      files.release()
      photo?.clearCachedFile()
    }
  }

  await Promise.all(images.map(transfer))
  if (failures.length > 0) throw failures[0]
  return uploaded
}

export const photoPart = (name: string, photo: FileReference): MultipartPart => ({
  name,
  data: photo,
  filename: 'photo.jpg',
  type: 'image/jpeg',
})

/** Gives the answer's text, and fails on a refusal as every other request to a marketplace does. */
export async function postMultipart(
  { uploadImageFetch }: MarketplaceHandlerContext,
  url: string,
  parts: MultipartPart[],
  headers: Record<string, string>,
): Promise<string> {
  const { data, respInfo } = await uploadImageFetch('POST', url, parts, headers).catch(failTransfer)
  const { status } = respInfo
  if (status >= 200 && status < 300) return data
  throw new TralixWebRequestError({
    status,
    statusText: '',
    data,
    headers: {},
    config: { url, method: 'POST', headers: {} },
  })
}

export const photoNotUploaded = (cause?: unknown) =>
  TralixError.fromError(cause, errorMessagesDict.image.uploading, { allowRetry: true })

function failTransfer(cause: unknown): never {
  throw photoNotUploaded(cause)
}
