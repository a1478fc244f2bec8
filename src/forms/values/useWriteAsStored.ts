import { cloneDeep } from 'es-toolkit'
import { useCallback } from 'react'
import { set, useFormContext } from 'react-hook-form'
import { defaultValuesOf } from './formInternals'
import { useWriteField } from './writeField'

/**
 * Gives the function that writes a value as if it had been stored so: no edit of the seller's, even where it
 * replaces another. For one that only fills a gap there is `useWriteDerived`.
 */
export function useWriteAsStored(): (path: string, value: unknown) => void {
  const { control } = useFormContext()
  const write = useWriteField()

  return useCallback(
    (path, value) => {
      set(defaultValuesOf(control), path, cloneDeep(value))
      write(path, value)
    },
    [control, write],
  )
}
