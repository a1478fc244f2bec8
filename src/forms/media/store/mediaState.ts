/*
 * Holds the photos of an item's fields under their field names and changes them by actions.
 * `storeConnect` finds the field that an action names, `updateMedia` goes on to a single photo by
 * its `uid`, and `setMedia` works out the field's status from its photos. An upload passes through
 * `uploadStart`, `onProgress` and then `onComplete` or `onError`. Apart from the progress these
 * replace the photo whole, so their payload must be complete.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { sortBy } from 'es-toolkit'
import { MAX_NUMBER_OF_IMAGES } from '#/model/marketplaces/limits'
import type { MediaItem } from './MediaItem'

export interface MediaFieldState {
  /** "idle" until the field has been filled from the item. */
  status: 'idle' | 'loaded' | 'uploading'
  media: MediaItem[]
}

/** By the form path of each photo field. The queues serve the fields in the order of these keys. */
export type MediaState = Record<string, MediaFieldState>

export const getInitialState = (): MediaFieldState => ({ status: 'idle', media: [] })

const storeInitialState: MediaState = {}

function storeConnect<Payload>(change: (field: MediaFieldState, payload: Payload) => void) {
  return (state: MediaState, action: PayloadAction<{ fieldName: string; payload: Payload }>) => {
    const { fieldName, payload } = action.payload
    // The first action for a field creates it, which also settles its place in the order of the
    // queues.
    state[fieldName] ??= getInitialState()
    change(state[fieldName], payload)
  }
}

/** A late report finds no photo once that has been deleted, and so cannot bring it back. */
function updateMedia<Payload extends { uid: string }>(
  change: (media: MediaItem, payload: Payload) => MediaItem,
) {
  return storeConnect<Payload>((field, payload) => {
    const index = field.media.findIndex(({ uid }) => uid === payload.uid)
    const media = field.media[index]
    if (!media) return
    field.media[index] = change(media, payload)
    // The list is the same one; the call is for the status, which falls back to "loaded" when the
    // last running upload ends.
    setMedia(field, field.media)
  })
}

function setMedia(field: MediaFieldState, media: MediaItem[]) {
  field.media = media
  // Photos that are only "pending" leave the field "loaded". So does an empty list, which tells a
  // field without photos from one not yet filled.
  field.status = media.some(({ status }) => status === 'uploading') ? 'uploading' : 'loaded'
}

/**
 * One picture may come in under two `uid`s, and then the address of its file gives it away. Two
 * photos without a file are not equal on that account.
 */
const mediaEqual = (one: MediaItem, other: MediaItem) =>
  one.uid === other.uid || (Boolean(one.file?.uri) && one.file?.uri === other.file?.uri)

const replaceMedia = updateMedia<MediaItem>((_, next) => next)

export const mediaState = createSlice({
  name: 'mediaState',
  initialState: storeInitialState,
  reducers: {
    // Drops the fields themselves, not just their photos: `waitForUploads` takes a state without
    // keys to mean that the item was closed.
    resetAll: () => storeInitialState,
    initMedia: storeConnect(setMedia),

    appendMedia: storeConnect<MediaItem>(({ media }, added) => {
      const isFull = media.length >= MAX_NUMBER_OF_IMAGES.general
      if (!isFull && !media.some((held) => mediaEqual(held, added))) media.push(added)
    }),
    remove: storeConnect<string>((field, removed) => {
      setMedia(
        field,
        field.media.filter(({ uid }) => uid !== removed),
      )
    }),
    removeAll: storeConnect<undefined>((field) => setMedia(field, [])),

    /** Takes the `uid`s alone: the photos themselves may have changed, come or gone during the drag. */
    setSortableMedia: storeConnect<readonly string[]>((field, order) => {
      // A photo that `order` does not mention goes to the end: `a, b, c` sorted by `c, a` gives
      // `c, a, b`.
      const placeOf = ({ uid }: MediaItem) => (order.includes(uid) ? order.indexOf(uid) : order.length)
      field.media = sortBy(field.media, [placeOf])
    }),

    uploadStart: replaceMedia,
    onProgress: updateMedia<{ uid: string; progress: number }>((media, { progress }) =>
      media.status === 'uploading' ? { ...media, progress } : media,
    ),
    onComplete: replaceMedia,
    onError: replaceMedia,

    toggleSelectedMedia: updateMedia<MediaItem>((media, { status }) => ({
      ...media,
      status: status === 'selected' ? 'uploaded' : 'selected',
    })),
    toggleAllSelectedMedia: storeConnect<{ selectAll: boolean }>((field, { selectAll }) => {
      // Only photos in the `from` status change, so one that is being uploaded or has failed keeps
      // its status.
      const [from, to] = selectAll ? (['uploaded', 'selected'] as const) : (['selected', 'uploaded'] as const)
      for (const media of field.media) if (media.status === from) media.status = to
    }),
    toBGRQueue: updateMedia<MediaItem>((media) => ({ ...media, status: 'bgr_queued' })),
    bgrProcessingStart: replaceMedia,
  },
})
