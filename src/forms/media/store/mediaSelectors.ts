import type { ItemImage } from '#/model/item/ItemImage'
import { isMediaUploaded, type MediaItem, type MediaStatus } from './MediaItem'
import { getInitialState, type MediaFieldState, type MediaState } from './mediaState'

const UNKNOWN_FIELD = getInitialState()

export const fieldRoot = (state: MediaState, fieldName: string): MediaFieldState =>
  state[fieldName] ?? UNKNOWN_FIELD

export const withStatus = (media: readonly MediaItem[], ...statuses: MediaStatus[]) =>
  media.filter(({ status }) => statuses.includes(status))

/** The photos in these statuses with their fields, in the order in which the queues take them. */
export const allWithStatus = (state: MediaState, ...statuses: MediaStatus[]) =>
  Object.entries(state).flatMap(([fieldName, field]) =>
    withStatus(field.media, ...statuses).map((media) => ({ fieldName, media })),
  )

export const isUploading = (state: MediaState) => allWithStatus(state, 'pending', 'uploading').length > 0

export const isBGRProcessing = (state: MediaState) =>
  allWithStatus(state, 'bgr_queued', 'bgr_processing').length > 0

export const isBusy = (state: MediaState) => isUploading(state) || isBGRProcessing(state)

/** Failed photos of which nothing is stored. Another failed one still stands as it was before its change. */
export const neverUploaded = (state: MediaState) =>
  allWithStatus(state, 'error').filter(({ media }) => !isMediaUploaded(media))

/** The records of the photos that are at rest. The form must not go by it: see `storedImages`. */
export const itemImages = (state: MediaState, fieldName: string): ItemImage[] =>
  withStatus(fieldRoot(state, fieldName).media, 'uploaded').flatMap(({ data }) => data ?? [])

/**
 * The value of the field in the form. A photo counts with its stored record whatever is being done to it,
 * so that a save at any moment keeps it.
 */
export const storedImages = (state: MediaState, fieldName: string): ItemImage[] =>
  fieldRoot(state, fieldName).media.flatMap(({ data }) => data ?? [])
