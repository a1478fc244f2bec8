/** One stored photo. The app writes version 3; older records stay in their lists as they are. */
export type ItemImage = {
  /** 2 and 3 live on the image server. */
  version?: number
  /** The path on the image server. The oldest records have addresses only. */
  id?: string
  /** The longer side of the uploaded file, in pixels. */
  originalMaxDimension?: number
  /** The record from before the photo's first edit. */
  originalImageMetadata?: ItemImage
  url?: string
  url_l?: string
  _l?: string
  url_s?: string
  _s?: string
}
