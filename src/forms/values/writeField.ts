import { isPlainObject } from 'es-toolkit'
import { useCallback } from 'react'
import { type SetValueConfig, type UseFormReturn, useFormContext } from 'react-hook-form'
import { errorsOf, validatesOnChange } from './formInternals'
import { plainPath, splitKeyedPath } from './keyedPath'

type Form = Pick<UseFormReturn, 'control' | 'getValues' | 'setValue' | 'getFieldState' | 'clearErrors'>

type WriteField = (name: string, value: unknown, options?: SetValueConfig) => void

/** Clears the error at a path, and that of the list or record of which the path is a part. */
export function clearFieldError(form: Pick<Form, 'getFieldState' | 'clearErrors'>, name: string) {
  const path = plainPath(name)
  const wholes = [...path.matchAll(/[.[]/g)].map(({ index }) => path.slice(0, index))
  const wrong = wholes.find((whole) => typeof form.getFieldState(whole).error?.message === 'string') ?? path
  if (form.getFieldState(wrong).error) form.clearErrors(wrong)
}

/**
 * The one way to change a form value. It marks the value as changed, since only changed values are saved,
 * and takes back the error about the old one; a form that validates on change judges the new one instead.
 */
export function writeField(form: Form, name: string, value: unknown, options?: SetValueConfig) {
  const shouldValidate = validatesOnChange(form.control)
  const { path, key } = splitKeyedPath(name)
  const held: unknown = key === undefined ? undefined : form.getValues(path)
  const written = key === undefined ? value : { ...(isPlainObject(held) && held), [key]: value }

  form.setValue(path, written, { shouldDirty: true, shouldValidate, ...options })
  if (!shouldValidate && Object.keys(errorsOf(form.control)).length > 0) clearFieldError(form, name)
}

/** `writeField` for the enclosing form. The function keeps its identity. */
export function useWriteField(): WriteField {
  const { control, getValues, setValue, getFieldState, clearErrors } = useFormContext()
  return useCallback(
    (...write) => writeField({ control, getValues, setValue, getFieldState, clearErrors }, ...write),
    [control, getValues, setValue, getFieldState, clearErrors],
  )
}
