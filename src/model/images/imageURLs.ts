import { getImageServerHostV3 } from '#/core/settings/imageServer'
import { asText } from '#/core/text/asText'
import type { ItemImage } from '../item/ItemImage'

export type ImageSize = 'sm' | 'lg'
export type ImageFormat = 'jpg' | 'png'

const SMALL_SIDE = 150
const MIN_LARGE_SIDE = 800
const MAX_LARGE_SIDE = 1600

/** A photo on the image server: 150 pixels when small, else `width` held between 800 and 1600. */
export function getStaticURLV3(
  id: string,
  width?: number,
  size: ImageSize = 'sm',
  square = true,
  format?: ImageFormat,
): string {
  const side = size === 'sm' ? SMALL_SIDE : Math.min(Math.max(width || 0, MIN_LARGE_SIDE), MAX_LARGE_SIDE)
  const canvas = square ? `&bg-color=fff&canvas=${side},${side}` : ''
  const conversion = format ? `&format=${format}` : ''
  return `${getImageServerHostV3()}/${id}?width=${side}&height=${side}&fit=bounds${canvas}${conversion}`
}

/** Some old photos have an identifier although they never moved to the image server. */
const isHostedElsewhere = ({ id, url }: ItemImage) => Boolean(id) && asText(url).includes('cloudinary')

/** The address of the photo that is sent to a marketplace; empty for a record that names no photo. */
export function getImageURLToList(
  image: ItemImage,
  customSize?: number,
  size: ImageSize = 'lg',
  square?: boolean,
  format?: ImageFormat,
): string {
  const { id, version, url = '' } = image
  if (isHostedElsewhere(image)) return url
  if (id && (version === 2 || version === 3)) {
    const storedSide = version === 2 ? MAX_LARGE_SIDE : image.originalMaxDimension
    return getStaticURLV3(id, customSize || storedSide, size, square, format)
  }
  return image.url_l || image._l || url
}

export function getImageURLToPreview(image: ItemImage | null | undefined): string | undefined {
  if (!image) return undefined
  if (image.version || isHostedElsewhere(image)) return getImageURLToList(image, undefined, 'sm')
  return image.url_s || image._s || image.url
}

/** The address of a photo to show, at the largest size when the record does not know its own. */
export function getImage(image: ItemImage, size: ImageSize = 'lg'): string {
  return image.id && !isHostedElsewhere(image)
    ? getStaticURLV3(image.id, image.originalMaxDimension || MAX_LARGE_SIDE, size)
    : getImageURLToList(image)
}

export const getImages = (images: readonly ItemImage[]): string[] => images.map((image) => getImage(image))
