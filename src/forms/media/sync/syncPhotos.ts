import { cloneDeep, isEqual } from 'es-toolkit'
import type { UseFormReturn } from 'react-hook-form'
import { writeField } from '#/forms/values/writeField'
import { asPhotos } from '#/model/images/photoLists'
import type { ItemImage } from '#/model/item/ItemImage'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import { GENERAL_PHOTOS, photosPathOf } from '../photoPaths'
import type { MediaStore } from '../store/createMediaStore'
import { fieldRoot, storedImages } from '../store/mediaSelectors'
import { toMediaItems } from '../store/toMediaItems'
import { followGeneralPhotos } from './followGeneralPhotos'

type Form = Parameters<typeof writeField>[0] & Pick<UseFormReturn, 'subscribe'>

const photosAt = (form: Form, path: string) => asPhotos(form.getValues(path))

function writePhotos(form: Form, path: string, photos: readonly ItemImage[]) {
  if (!isEqual(photos, photosAt(form, path))) writeField(form, path, cloneDeep(photos), { shouldTouch: true })
}

/** `written` is the path that was written to; a reset of the whole form has none. */
const onValues = (form: Form, listener: (written?: string) => void) =>
  form.subscribe({ formState: { values: true }, callback: ({ name }) => listener(name) })

const concerns = (written: string | undefined, path: string) =>
  !written || path.startsWith(written) || written.startsWith(path)

/** Carries each change of the general photos into the marketplaces' lists, until it is stopped. */
export function copyGeneralPhotos(form: Form): () => void {
  let remembered = cloneDeep(photosAt(form, GENERAL_PHOTOS))

  return onValues(form, (written) => {
    if (!concerns(written, GENERAL_PHOTOS)) return
    const previous = remembered
    const next = cloneDeep(photosAt(form, GENERAL_PHOTOS))
    remembered = next
    // A reset brings a stored item, whose marketplace lists are as their author left them.
    if (!written || isEqual(previous, next)) return

    for (const path of MARKETPLACES.map(photosPathOf)) {
      writePhotos(form, path, followGeneralPhotos(photosAt(form, path), previous, next))
    }
  })
}

/** Keeps each photo field of the store equal to its list in the form, whichever changes, until it is stopped. */
export function connectFormToMedia(form: Form, store: MediaStore): () => void {
  const filledFields = () =>
    Object.keys(store.getState()).filter((name) => fieldRoot(store.getState(), name).status !== 'idle')
  // A reset changes many lists at once. Until the store has them all, it must not write the others back.
  let refills = 0

  const stopFollowingStore = store.subscribe(() => {
    if (refills > 0) return
    for (const name of filledFields()) writePhotos(form, name, storedImages(store.getState(), name))
  })

  function followForm(written?: string) {
    refills++
    for (const fieldName of filledFields().filter((name) => concerns(written, name))) {
      const images = photosAt(form, fieldName)
      if (isEqual(images, storedImages(store.getState(), fieldName))) continue
      const held = fieldRoot(store.getState(), fieldName).media
      store.actions.initMedia({ fieldName, payload: toMediaItems(images, held) })
    }
    refills--
  }
  // A field may have been filled before a template brought its photos into the form.
  followForm()
  const stopFollowingForm = onValues(form, followForm)

  return () => {
    stopFollowingStore()
    stopFollowingForm()
  }
}
