/*
 * Binds the photo operations to one field, so that components need to know neither the store's
 * actions nor the field's name in them. Simple changes go straight to an action. Uploads,
 * background removal and picking are handed on with all the dependencies.
 */
import type { ItemImage } from '#/model/item/ItemImage'
import type { MediaItem } from '../store/MediaItem'
import { toMediaItems, uploadedMedia } from '../store/toMediaItems'
import { addPhotos } from './addPhotos'
import type { MediaDependencies } from './MediaDependencies'
import { removeBackground } from './removeBackground'
import { uploadFile } from './uploadFile'

/** What can be done with the photos of one field. */
export function MediaAPI(dependencies: MediaDependencies, fieldName: string) {
  const { actions } = dependencies
  return {
    initialize: (images: readonly ItemImage[]) =>
      actions.initMedia({ fieldName, payload: toMediaItems(images) }),
    openMediaSelector: (maxFiles?: number) => addPhotos(dependencies, fieldName, 'library', maxFiles),
    // The camera adds one photo per call, whatever the field's limit.
    openCamera: () => addPhotos(dependencies, fieldName, 'camera', 1),
    uploadFile: (media: MediaItem) => uploadFile(dependencies, fieldName, media),
    removeBackground: (media: MediaItem) => removeBackground(dependencies, fieldName, media),
    removeMedia: ({ uid }: MediaItem) => actions.remove({ fieldName, payload: uid }),
    removeAllMedia: () => actions.removeAll({ fieldName, payload: undefined }),
    sort: (uids: readonly string[]) => actions.setSortableMedia({ fieldName, payload: uids }),

    /** Takes back every edit and background removal at once. */
    restoreOriginal({ uid, data }: MediaItem) {
      // Without a stored original there is nothing to go back to, and the call does nothing.
      // Otherwise the photo keeps its uid, and so its identity in the field.
      const original = data?.originalImageMetadata
      if (original) actions.onComplete({ fieldName, payload: uploadedMedia(uid, original) })
    },
  }
}

/**
 * The type shares the function's name, as types and values have separate namespaces. It follows
 * whatever the function returns.
 */
export type MediaAPI = ReturnType<typeof MediaAPI>
