import { TralixError } from '#/core/errors/TralixError'
import { type Photo, photoPart, uploadFile, uploadPhotos } from '#/marketplaces/files/uploadPhotos'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { ItemImage } from '#/model/item/ItemImage'
import type { StoreAdmin } from './storeAdmin'
import { readErrors, readStagedTarget } from './wire/answers'
import { type Media, uploadMedia } from './wire/operations'

const NOT_UPLOADED = 'There was issues uploading the images'

/** Each photo goes to a place in Shopify's storage that the admin names for it, and that never sees the session. */
export function uploadImages(
  context: MarketplaceHandlerContext,
  admin: StoreAdmin,
  adminURL: string,
  images: ItemImage[],
): Promise<Media[]> {
  async function upload(photo: Photo): Promise<Media> {
    const answer = await admin.ask(
      uploadMedia(photo.image.id ?? photo.fileName, await context.getFileLength(photo.path)),
    )
    const errors = readErrors(answer)
    const target = readStagedTarget(answer)
    if (!target || errors?.firstMessage)
      throw new TralixError(NOT_UPLOADED, { httpCode: 400 }, errors?.context)

    const fields = target.parameters.map(({ name, value }) => ({ name, data: value }))
    const body = [...fields, photoPart('file', photo)]
    await uploadFile(context, {
      url: target.url,
      body,
      headers: { Origin: adminURL, 'User-Agent': '' },
    }).catch((error: unknown) => {
      throw TralixError.fromError(error, NOT_UPLOADED, { httpCode: 400 })
    })
    return { mediaContentType: 'IMAGE', originalSource: target.resourceUrl }
  }

  return uploadPhotos(context, images, upload, {
    atOnce: images.length,
    fileName: ({ id }) => id?.split('/').at(-1) || 'photo.jpg',
  })
}
