import { useStore } from 'zustand'
import { createRequiredContext } from '#/core/store/createRequiredContext'
import type { MediaStore } from './createMediaStore'
import { fieldRoot, isUploading } from './mediaSelectors'
import type { MediaState } from './mediaState'

export const [MediaStoreContext, useMediaStore] = createRequiredContext<MediaStore>(
  'useMediaStore must be used within a MediaProvider',
)

export const useMediaActions = () => useMediaStore().actions

/** The caller draws again only when the result differs, so select a part of the state or a plain value. */
export const useMediaSelector = <Result>(select: (state: MediaState) => Result) =>
  useStore(useMediaStore().forDrawing, select)

export const useMediaState = (fieldName: string) => useMediaSelector((state) => fieldRoot(state, fieldName))

/** One photo, which is absent once it has been deleted. */
export const useMediaItem = (fieldName: string, uid: string) =>
  useMediaSelector((state) => fieldRoot(state, fieldName).media.find((media) => media.uid === uid))

/** Whether a photo of any field waits for its upload or is in it. */
export const useIsUploading = () => useMediaSelector(isUploading)
