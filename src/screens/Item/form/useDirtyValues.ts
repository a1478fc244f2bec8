import { useCallback } from 'react'
import { useFormContext } from 'react-hook-form'
import type { ItemMutations } from '#/item/document/fieldChanges'
import { editsOf } from './edits'
import { useHeldItem } from './useFormFollowsItem'

/** Gives a function that reads what is not yet stored. Watching that would draw the caller again at every key. */
export function useDirtyValues(): () => ItemMutations {
  const { getValues } = useFormContext()
  const held = useHeldItem()
  return useCallback(() => editsOf(held.getState().version, getValues()), [held, getValues])
}
