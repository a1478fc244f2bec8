import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { useMediaStore } from '#/forms/media/store/mediaContexts'
import { takeOverPhotos } from '#/forms/media/sync/handOver'
import { connectFormToMedia, copyGeneralPhotos } from '#/forms/media/sync/syncPhotos'
import { waitForPhotosToList, waitForUploads } from '#/forms/media/sync/waitForUploads'
import { useBeforeSave } from '#/forms/values/beforeSave'

/** Ties the media store to the item in the form and to its saves, and empties it when that item goes. */
export function useItemPhotos() {
  const { control, getValues, setValue, getFieldState, clearErrors, subscribe } = useFormContext()
  const store = useMediaStore()

  useEffect(() => {
    const form = { control, getValues, setValue, getFieldState, clearErrors, subscribe }
    const stopPairing = connectFormToMedia(form, store)
    const stopCopying = copyGeneralPhotos(form)
    takeOverPhotos(getValues('itemID'), store)
    return () => {
      stopPairing()
      stopCopying()
      store.actions.resetAll()
    }
  }, [store, control, getValues, setValue, getFieldState, clearErrors, subscribe])

  // A later save can still bring the photo without its background. A listing keeps what it is given.
  useBeforeSave(async (toListOn) => {
    await (toListOn ? waitForPhotosToList(store, toListOn) : waitForUploads(store))
    return []
  })
}
