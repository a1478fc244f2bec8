import type { UseFormReturn } from 'react-hook-form'
import { fieldOf } from '#/core/errors/clientErrors'
import { splitKeyedPath } from './keyedPath'

/** The value at a path at this moment, also where the path is a `keyedPath`. */
export function readField({ getValues }: Pick<UseFormReturn, 'getValues'>, name: string): unknown {
  const { path, key } = splitKeyedPath(name)
  return key === undefined ? getValues(path) : fieldOf(getValues(path), key)
}
