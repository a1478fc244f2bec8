import { cloneDeep } from 'es-toolkit'
import { useWatch } from 'react-hook-form'
import { fieldOf } from '#/core/errors/clientErrors'
import { splitKeyedPath } from './keyedPath'

/**
 * The value at a path of the enclosing form. The caller draws again only when that value differs, also
 * after a write to a part of it (`brands[0]`), which an `exact` watch would miss.
 */
export function useFieldValue(name: string): unknown {
  const { path, key } = splitKeyedPath(name)
  return useWatch({
    name: path,
    // The library changes its records in place, so only a copy can be compared with the next value.
    compute: (value: unknown) => cloneDeep(key === undefined ? value : fieldOf(value, key)),
  })
}
