import { merge } from 'es-toolkit'
import type { Item } from '#/model/item/Item'
import { removeUndefinedValues } from '#/model/storedValues'
import {
  applyFieldChanges,
  type FieldChange,
  type ItemMutations,
  toFieldChanges,
} from '../document/fieldChanges'
import { writeKeepingPhotos } from '../document/writeKeepingPhotos'
import type { ItemDependencies } from '../ItemDependencies'
import type { ItemFormData } from '../store/itemSelectors'
import { chosenInitialValues } from './chosenInitialValues'
import { completenessOf } from './completeness'
import { createItem } from './createItem'
import { modificationDates, whileSaving } from './whileSaving'

export interface SaveArgs<Base extends ItemFormData = Item> {
  /** The item as it was before these edits. Without `itemID` the item is created. */
  base: Base
  /** The changed values alone; lists, categories and sizes whole. Nothing else is stored. */
  mutations: ItemMutations
  /** What the seller has entered, where the app has filled gaps as well. It is stored in any case. */
  entered?: ItemMutations
  /** The marketplace whose form the seller saved from. */
  activeFormID?: string
  /** Stay where we are after a creation. */
  skipNavigate?: boolean
}

/** Gives the created item, or the base with the mutations applied. */
export async function save<Base extends ItemFormData>(
  dependencies: ItemDependencies,
  { base, mutations, entered, activeFormID, skipNavigate }: SaveArgs<Base>,
): Promise<Base | Item> {
  const values = merge(removeUndefinedValues(mutations), removeUndefinedValues(entered ?? {}))
  const edits = merge(values, chosenInitialValues(entered ?? values))
  const edited = applyItemMutations(base, edits)
  const status = completenessOf(edited)

  if (!edited.itemID) return createItem(dependencies, { ...edits, status }, skipNavigate)

  await whileSaving(dependencies, edited, (path) =>
    writeKeepingPhotos(dependencies, path, base, [
      ...toFieldChanges({ ...edits, status }),
      ...modificationDates(activeFormID),
    ]),
  )
  return { ...edited, status }
}

/** A copy of the base with the mutations applied. A cleared value reads as the empty text, as in the form. */
export function applyItemMutations<Base extends object>(base: Base, mutations: ItemMutations): Base {
  const changes = toFieldChanges(mutations).map(([path, value]): FieldChange => [path, value ?? ''])
  return applyFieldChanges(base, changes)
}
