import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import type { ItemImage } from '#/model/item/ItemImage'

export type MediaStatus =
  'pending' | 'uploading' | 'uploaded' | 'error' | 'selected' | 'bgr_queued' | 'bgr_processing' | 'bgr_error'

/** A picture on the device that has yet to be uploaded. */
export interface MediaFile {
  uri: string
  type: string
  name: string
  /** The longer side of what is uploaded, in pixels. */
  maxDimension: number
  /** Straight from the camera or the library: of any size and format, and maybe lying on its side. */
  asPicked?: boolean
}

/** One photo of a photo field while its item is open. */
export interface MediaItem {
  /** Stays the same through edits, whereas the stored record's `id` changes with each upload. */
  uid: string
  status: MediaStatus
  /** The address of the thumbnail. */
  preview?: string
  file?: MediaFile
  /** While a changed picture is on its way, this is still the record from before the change. */
  data?: ItemImage
  /** In percent. */
  progress?: number
  error?: HandledErrorType
}

export const isMediaUploaded = (media: MediaItem): media is MediaItem & { data: ItemImage } =>
  Object.keys(media.data ?? {}).length > 0
