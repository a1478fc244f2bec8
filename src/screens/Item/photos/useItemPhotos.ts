import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { useMediaStore } from '#/forms/media/store/mediaContexts'
import { handOverPhotos, takeOverPhotos } from '#/forms/media/sync/handOver'
import { connectFormToMedia, copyGeneralPhotos } from '#/forms/media/sync/syncPhotos'
import { waitForUploads } from '#/forms/media/sync/waitForUploads'
import { useBeforeSave } from '#/forms/values/beforeSave'
import { useIsFormReady } from '../form/useFormFollowsItem'

/** Ties the photos of the open item ("new" before its first save) to its form and to its saves. */
export function useItemPhotos(itemID: string) {
  const { control, getValues, setValue, getFieldState, clearErrors, subscribe } = useFormContext()
  const store = useMediaStore()
  const isReady = useIsFormReady()

  useEffect(() => {
    if (!isReady) return
    const form = { control, getValues, setValue, getFieldState, clearErrors, subscribe }
    const stops = [connectFormToMedia(form, store), copyGeneralPhotos(form), store.actions.resetAll]
    takeOverPhotos(itemID, store)
    return () => {
      for (const stop of stops) stop()
    }
  }, [itemID, isReady, store, control, getValues, setValue, getFieldState, clearErrors, subscribe])

  useBeforeSave(async () => {
    await waitForUploads(store)
    const photos = store.getState()
    return itemID === 'new' ? (created) => handOverPhotos(created.itemID, photos) : undefined
  })
}
