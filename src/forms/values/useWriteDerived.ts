import { cloneDeep, isEqual, isPlainObject } from 'es-toolkit'
import { useCallback } from 'react'
import { get, set, useFormContext } from 'react-hook-form'
import { isNothing } from '#/model/emptiness'
import { defaultValuesOf } from './formInternals'
import { splitKeyedPath } from './keyedPath'
import { readField } from './readField'
import { useWriteField } from './writeField'

type WriteDerived = (name: string, value: unknown, source?: string) => void

/**
 * Gives the function that writes a value which the app has worked out, perhaps from the field `source`.
 * One that only fills a gap in what is stored is no edit of the seller's, so it joins the default values:
 * the form stays clean, and a value that is stored there later wins.
 */
export const useWriteDerived = (): WriteDerived => useWriteUnlessEdited(isNothing)

/** As `useWriteDerived`, for putting a stored value in order: that is no edit either. */
export const useWriteTidied = (): WriteDerived => useWriteUnlessEdited(always)

const always = () => true

function useWriteUnlessEdited(givesWay: (held: unknown) => boolean): WriteDerived {
  const { control, getValues } = useFormContext()
  const write = useWriteField()

  return useCallback(
    (name, value, source) => {
      const defaults = defaultValuesOf(control)
      const isUntouched = (path?: string) => !path || isEqual(getValues(path), get(defaults, path))
      const { path, key } = splitKeyedPath(name)
      if (givesWay(readField({ getValues }, name)) && isUntouched(path) && isUntouched(source)) {
        const held: unknown = getValues(path)
        set(
          defaults,
          path,
          cloneDeep(key === undefined ? value : { ...(isPlainObject(held) && held), [key]: value }),
        )
      }
      write(name, value)
    },
    [control, getValues, write, givesWay],
  )
}
