/*
 * Asks the device for images, turns the usable ones into 'pending' media items and appends them to
 * the field. Uploading is not done here: `runQueues` watches the store and starts on pending
 * photos.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { MAX_NUMBER_OF_IMAGES } from '#/model/marketplaces/limits'
import type { PickedImage, PickOptions } from '../device/DevicePhotos'
import type { MediaItem } from '../store/MediaItem'
import { newMediaUID } from '../store/toMediaItems'
import type { MediaDependencies } from './MediaDependencies'

const MAX_IMAGE_SIZE = 2000

type ValidImage = PickedImage & { width: number; height: number }

/**
 * A width or height of 0 fails as well, since `maxDimension` could not be worked out from it.
 */
const isAValidImageAsset = (image: PickedImage): image is ValidImage =>
  Boolean(image.path && image.mime && image.width && image.height)

/**
 * The longer side is capped but never enlarged: 3000 by 4000 gives 2000, and 800 by 600 gives 800.
 * "beach.png" becomes "beach.jpeg", as `asPicked` has the file converted to JPEG before it is
 * sent.
 */
function toPendingMedia({ path, width, height, filename }: ValidImage): MediaItem {
  const uid = newMediaUID()
  return {
    uid,
    status: 'pending',
    preview: path,
    file: {
      uri: path,
      type: 'image/jpeg',
      name: filename ? filename.replace(/\.[^.]+$/, '.jpeg') : `${uid}.jpeg`,
      maxDimension: Math.min(Math.max(width, height), MAX_IMAGE_SIZE),
      asPicked: true,
    },
  }
}

/**
 * Puts the photos that the seller chooses into the upload queue. Rejects when the picker fails, and, after
 * the others have been added, when a file was no picture.
 */
export async function addPhotos(
  { actions, device, logger, imageEditorFF }: MediaDependencies,
  fieldName: string,
  source: PickOptions['source'],
  maxFiles = MAX_NUMBER_OF_IMAGES.general,
): Promise<void> {
  logger.info('Start file picker', { source })
  const images = await device.pick({ source, maxFiles, cropping: !imageEditorFF })
  if (!images) return logger.info('User canceled or selected no media')

  logger.info('Images selected', { totalSelected: images.length })
  for (const image of images.filter(isAValidImageAsset)) {
    actions.appendMedia({ fieldName, payload: toPendingMedia(image) })
  }
  // An empty list needs its own check, because `every` is true for it and the next line would let
  // it pass.
  if (images.length === 0) throw new TralixError(errorMessagesDict.mobile.assets.empty)
  if (!images.every(isAValidImageAsset)) throw new TralixError(errorMessagesDict.mobile.assets.skipped)
}
