import { useCallback } from 'react'
import { useFormContext } from 'react-hook-form'
import type { ItemMutations } from '#/item/document/fieldChanges'
import { editsOf } from './edits'

/** Gives a function that reads the unsaved edits. Watching them would draw the caller again at every key. */
export function useDirtyValues(): () => ItemMutations {
  const { control, getValues } = useFormContext()
  return useCallback(() => editsOf(control._defaultValues, getValues()), [control, getValues])
}
