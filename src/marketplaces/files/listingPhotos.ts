import { chunk } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { getImageURLToList } from '#/model/images/imageURLs'
import type { Item } from '#/model/item/Item'
import type { ItemImage } from '#/model/item/ItemImage'
import { marketplaceImporterConstants } from '#/model/marketplaces/marketplaceImporterConstants'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import type { Download } from './FileTransfer'

type Context = Pick<MarketplaceHandlerContext, 'logger' | 'downloadASBlobToBase64Native'>

export const DOWNLOADS_AT_ONCE = 3

/** The listing's own photos when it has some and they are wanted, else the item's; as many as the marketplace takes. */
export function getImagesToList({
  marketplaceId,
  item,
  useMarketplaceImages,
}: {
  marketplaceId: Marketplace
  item: Item
  useMarketplaceImages?: boolean
}): ItemImage[] {
  const { imageLimit } = marketplaceImporterConstants[marketplaceId]
  if (!imageLimit) throw new TralixError(`${marketplaceId} does not have a image limit`)
  const own = useMarketplaceImages ? item.listings[marketplaceId].overrides.images : undefined
  return (own?.length ? own : item.generalDetails.images).slice(0, imageLimit)
}

/** An address that no cache between the app and the image server has seen. */
export const noCache = (url: string) => `${url}${url.includes('?') ? '&' : '?'}date=${Date.now()}`

/** All the photos as cached files, in their order, or a failure that leaves no file behind. */
export async function downloadImages(context: Context, images: readonly ItemImage[]): Promise<Download[]> {
  const downloads: Download[] = []
  for (const group of chunk(images, DOWNLOADS_AT_ONCE)) {
    const results = await Promise.allSettled(group.map((image) => downloadImage(context, image)))
    downloads.push(...results.flatMap((result) => (result.status === 'fulfilled' ? result.value : [])))
    const failed = results.find((result) => result.status === 'rejected')
    if (failed) {
      for (const download of downloads) download.clearCachedFile()
      throw failed.reason
    }
  }
  return downloads
}

export async function downloadImage(context: Context, image: ItemImage): Promise<Download> {
  const imageURL = getImageURLToList(image, undefined, 'lg', true, 'jpg')
  context.logger.debug('Downloading image', { ...image, imageURL })
  const download = await context.downloadASBlobToBase64Native({ method: 'GET', url: noCache(imageURL) })
  const { status } = download
  if (status >= 200 && status < 300) return download

  // An error page must not reach the marketplace as a photo.
  download.clearCachedFile()
  throw new TralixError(errorMessagesDict.image.uploading, { allowRetry: true }, { imageURL, status })
}
