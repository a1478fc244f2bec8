import type { MediaStore } from '../store/createMediaStore'
import type { MediaStatus } from '../store/MediaItem'
import type { MediaState } from '../store/mediaState'

/** A created item is opened afresh. The photos that were failed or in work then wait for it here. */
let waiting: { itemID: string; fields: MediaState } | undefined

/** Work that was running reports to a store that is gone, so it is done again. */
const REQUEUED: Partial<Record<MediaStatus, MediaStatus>> = {
  uploading: 'pending',
  bgr_processing: 'bgr_queued',
}

export function handOverPhotos(itemID: string, fields: MediaState) {
  waiting = { itemID, fields }
}

export function takeOverPhotos(itemID: string, { actions }: MediaStore) {
  const fields = waiting?.itemID === itemID ? waiting.fields : {}
  waiting = undefined
  for (const [fieldName, { media }] of Object.entries(fields)) {
    if (media.every(({ status }) => status === 'uploaded')) continue
    const payload = media.map((photo) => ({ ...photo, status: REQUEUED[photo.status] ?? photo.status }))
    actions.initMedia({ fieldName, payload })
  }
}
