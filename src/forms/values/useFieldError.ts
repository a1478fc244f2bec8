import { get, useFormState } from 'react-hook-form'
import { plainPath } from './keyedPath'

function firstMessage(error: unknown): string | undefined {
  if (typeof error !== 'object' || error === null) return undefined
  if ('message' in error && typeof error.message === 'string') return error.message
  return Object.entries(error)
    .map(([key, part]) => (key === 'ref' ? undefined : firstMessage(part)))
    .find(Boolean)
}

/** The message of the form's error at a path, or at a part of its value such as `weight.pounds`. */
export function useFieldError(name: string): string | undefined {
  const path = plainPath(name)
  return firstMessage(get(useFormState({ name: path }).errors, path))
}
