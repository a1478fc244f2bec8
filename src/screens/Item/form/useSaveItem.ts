import { cloneDeep } from 'es-toolkit'
import { use } from 'react'
import { useFormContext } from 'react-hook-form'
import { useLatest } from '#/core/hooks/useLatest'
import { MediaStoreContext } from '#/forms/media/store/mediaContexts'
import { handOverPhotos } from '#/forms/media/sync/handOver'
import { assertNoneLags, noteLaggingCopies } from '#/forms/overrides/laggingCopies'
import { useWaitForValues } from '#/forms/values/beforeSave'
import { defaultValuesOf } from '#/forms/values/formInternals'
import { applyItemMutations, type SaveArgs } from '#/item/operations/save'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useItemAPI } from '#/item/useItemAPI'
import type { Item } from '#/model/item/Item'
import { editsOf, rebase } from './edits'
import { useDirtyValues } from './useDirtyValues'
import { useHeldItem } from './useFormFollowsItem'

interface SaveOptions extends Pick<SaveArgs, 'activeFormID' | 'skipNavigate'> {
  /** The marketplace that is about to get the item as stored. Rejects after the save if a copy there lags. */
  toListOn?: string
  /** False for what goes ahead with the item as stored if she has opened a field or left the item meanwhile. */
  needsEdits?: boolean
}

const hasAny = (changes: object) => Object.keys(changes).length > 0

/**
 * The one road by which the form's edits are stored. Its function gives the item as saved, and writes
 * nothing when a stored item has no edits. When it rejects, the edits are still in the form.
 */
export function useSaveItem() {
  const { control, getValues, resetDefaultValues } = useFormContext()
  const itemAPI = useItemAPI()
  const held = useHeldItem()
  const getDirtyValues = useDirtyValues()
  const waitForValues = useWaitForValues()
  const mediaStore = use(MediaStoreContext)
  const latest = useLatest(useItemSelectors())

  async function store(base: Item, options: SaveOptions): Promise<Item> {
    const { key, version } = held.getState()
    const [defaults, values] = cloneDeep([defaultValuesOf(control), getValues()] as const)
    const photos = mediaStore?.getState()
    const entered = editsOf(defaults, values)
    const saved = await itemAPI.save({ base, mutations: getDirtyValues(), entered, ...options })
    if (photos && !base.itemID) handOverPhotos(saved.itemID, photos)

    // What was saved is no longer an edit, so the next version may change it. After a creation, the form may
    // already have been emptied for the created item.
    const current = held.getState()
    if (current.key === key) {
      held.setState({ version: rebase(version, values, current.version) })
      resetDefaultValues(rebase(defaults, values, defaultValuesOf(control)))
    }
    return saved
  }

  return async function saveItem({
    toListOn,
    needsEdits = true,
    ...options
  }: SaveOptions = {}): Promise<Item> {
    const lagging = await waitForValues(toListOn, needsEdits)
    const item = latest.current.item()
    if (!item) throw new Error('No item is open')
    // Right after a save, the store is still waiting for what the form knows to be stored.
    const base = applyItemMutations(item, editsOf(latest.current.formData(), held.getState().version))
    if (!lagging) return base
    // Gaps that the app has filled go along with edits. Only a listing needs them stored for their own sake.
    const isDue =
      !base.itemID || hasAny(toListOn ? getDirtyValues() : editsOf(defaultValuesOf(control), getValues()))

    // Also beforehand: without a network the save fails here, and is made later all the same.
    if (base.itemID && lagging.length > 0) noteLaggingCopies(base.itemID, lagging)
    const saved = isDue ? await store(base, options) : base
    noteLaggingCopies(saved.itemID, lagging)
    if (toListOn) assertNoneLags(toListOn, lagging)
    return saved
  }
}
