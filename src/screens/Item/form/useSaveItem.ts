import { cloneDeep } from 'es-toolkit'
import { use, useLayoutEffect, useRef } from 'react'
import { useFormContext } from 'react-hook-form'
import { MediaStoreContext } from '#/forms/media/store/mediaContexts'
import { handOverPhotos } from '#/forms/media/sync/handOver'
import { useWaitForValues } from '#/forms/values/beforeSave'
import { applyItemMutations, type SaveArgs } from '#/item/operations/save'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useItemAPI } from '#/item/useItemAPI'
import type { Item } from '#/model/item/Item'
import { editsOf, rebase } from './edits'
import { useDirtyValues } from './useDirtyValues'

type SaveOptions = Pick<SaveArgs, 'activeFormID' | 'skipNavigate'>

/**
 * The one road by which the form's edits are stored. Its function gives the item as saved, and writes
 * nothing when a stored item has no edits. When it rejects, the edits are still in the form.
 */
export function useSaveItem() {
  const { control, getValues, resetDefaultValues } = useFormContext()
  const itemAPI = useItemAPI()
  const getDirtyValues = useDirtyValues()
  const waitForValues = useWaitForValues()
  const mediaStore = use(MediaStoreContext)
  const selectors = useItemSelectors()
  const latest = useRef(selectors)

  useLayoutEffect(() => {
    latest.current = selectors
  }, [selectors])

  return async function saveItem(options?: SaveOptions): Promise<Item> {
    await waitForValues()
    const [item, version] = [latest.current.item(), control._defaultValues]
    if (!item) throw new Error('No item is open')
    // Right after a save, the store is still waiting for what the form knows to be stored.
    const base = applyItemMutations(item, editsOf(latest.current.formData(), version))
    const mutations = getDirtyValues()
    if (base.itemID && Object.keys(mutations).length === 0) return base

    const values = cloneDeep(getValues())
    const photos = mediaStore?.getState()
    const saved = await itemAPI.save({ base, mutations, ...options })
    if (photos && !base.itemID) handOverPhotos(saved.itemID, photos)
    // What was saved is no longer an edit, so the next version may change it.
    const current = control._defaultValues
    if (current.itemID === version.itemID) resetDefaultValues(rebase(version, values, current))
    return saved
  }
}
