/*
 * Carries a request for suggestions from the chosen photos to the answer. It waits for uploads,
 * saves the item, opens it if the save created it, and then sends the image addresses with the
 * item's identifier. Failures at any of these steps end in the suggestions store and are not
 * thrown to the caller. The steps depend on their order, since the request needs both uploaded
 * photos and a saved item.
 */
import { useFormContext } from 'react-hook-form'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { GENERAL_PHOTOS } from '#/forms/media/photoPaths'
import type { MediaItem } from '#/forms/media/store/MediaItem'
import { useMediaStore } from '#/forms/media/store/mediaContexts'
import { fieldRoot } from '#/forms/media/store/mediaSelectors'
import { waitForUploads } from '#/forms/media/sync/waitForUploads'
import type { ChosenPhotos } from '#/forms/suggestions/aiSuggestionsState'
import { useAISuggestionsActions, useAISuggestionsState } from '#/forms/suggestions/aiSuggestionsStore'
import { useAISuggestionsAPI } from '#/forms/suggestions/useAISuggestionsAPI'
import { getImageURLToList } from '#/model/images/imageURLs'
import { useSaveItem } from '../form/useSaveItem'

const FROM_SUGGESTIONS = { screen: 'ItemHome', refreshInventory: true, fromAISuggestions: true } as const

const toImage = (photo?: MediaItem) => photo?.data && { url: getImageURLToList(photo.data) }

/** `getSuggestions` saves the item, asks about the chosen photos, and reports through the suggestions store. */
export function useGetAISuggestions() {
  const { itemID: openID } = useAISuggestionsState()
  const actions = useAISuggestionsActions()
  const suggestionsAPI = useAISuggestionsAPI()
  const mediaStore = useMediaStore()
  const { getValues } = useFormContext()
  const saveItem = useSaveItem()
  const navigation = useAppNavigation()

  const generalPhotos = () => fieldRoot(mediaStore.getState(), GENERAL_PHOTOS)

  /** A photo may have been chosen while it was still uploading. */
  async function onceUploaded({ cover, label }: ChosenPhotos): Promise<ChosenPhotos> {
    await waitForUploads(mediaStore)
    // The chosen object is a snapshot and may lack the data that the upload brought, so the
    // current entry with the same `uid` replaces it. A photo no longer in the list stays as it was
    // chosen, and a missing label stays undefined.
    const latest = (photo?: MediaItem) => generalPhotos().media.find(({ uid }) => uid === photo?.uid) ?? photo
    return { cover: latest(cover), label: latest(label) }
  }

  async function getSuggestions(chosen: ChosenPhotos): Promise<void> {
    // Declared outside the `try` so that the error is filed under the right item: the open one if
    // the wait or the save fails, the saved one after that.
    let itemID = openID
    actions.loading()
    try {
      // Before the save: a created item is opened afresh, with its photos under other `uid`s.
      const photos = await onceUploaded(chosen)
      // A retry starts from the images in the store, so these must be the refreshed ones.
      actions.setImages(photos)

      itemID = (await saveItem({ skipNavigate: true })).itemID
      // Tests the identifier from before the save. An item that already had one is open and needs
      // no navigation.
      if (!openID) {
        actions.itemCreated(itemID)
        navigation.navigate('Item', { ...FROM_SUGGESTIONS, itemID })
      }

      const cover = toImage(photos.cover)
      // The cover is required, and one without data stops here. A label without data is simply
      // sent as undefined.
      if (!cover) throw new TralixError(errorMessagesDict.aiSuggestionsFetch)
      const images = { cover, label: toImage(photos.label) }
      const { itemId, suggestions } = await suggestionsAPI.fetch({ images, tralixItemID: itemID })

      // The editor may have been left meanwhile, or have gone on to another item.
      const isStillOpen = generalPhotos().status !== 'idle' && getValues('itemID') === itemID
      // The answer can name another item than the one sent. It is opened only if the seller is
      // still on the item that asked.
      if (itemId && itemId !== itemID && isStillOpen) {
        navigation.navigate('Item', {
          ...FROM_SUGGESTIONS,
          itemID: itemId,
          title: suggestions?.title?.[0] ?? '',
        })
      }
    } catch (error) {
      actions.setError({ itemID, request: 'loading', error: handleException(error) })
    }
  }

  return { getSuggestions }
}
