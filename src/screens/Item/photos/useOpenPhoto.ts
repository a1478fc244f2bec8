/*
 * Joins one photo of the media store to its operations for the screens that preview and edit it;
 * both are looked up by the same field name and uid.
 */
import type { RouteParams } from '#/components/navigation/RouteParams'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { useMediaAPI } from '#/forms/media/operations/useMediaAPI'
import { GENERAL_PHOTOS } from '#/forms/media/photoPaths'
import { useMediaItem } from '#/forms/media/store/mediaContexts'

/** The photo of the preview or editor screen, which is absent once it has been deleted. */
export function useOpenPhoto({ fieldName, mediaUID }: RouteParams['ImageEditor']) {
  const media = useMediaItem(fieldName, mediaUID)
  const mediaAPI = useMediaAPI(fieldName)
  const { track } = useProductAnalytics()

  return {
    media,
    mediaAPI,
    offersUndo: fieldName === GENERAL_PHOTOS,
    hasOriginal: Boolean(media?.data?.originalImageMetadata),
    // A photo that is already gone has nothing to restore, but the press is tracked all the same.
    undoAll() {
      if (media) mediaAPI.restoreOriginal(media)
      track('Undo All Image Edits button clicked')
    },
  }
}
