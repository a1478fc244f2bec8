import { omit } from 'es-toolkit'
import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { plainPath } from '#/forms/values/keyedPath'
import { useFieldError } from '#/forms/values/useFieldError'
import type { FieldProps } from './IsolatedField'
import { useNextFieldRegister } from './nextField'

/** What makes something the row of a field, whatever it looks like: it opens the editor and is on the walk. */
export function useFieldRow(field: FieldProps) {
  const { name } = field
  const navigation = useAppNavigation()
  const { clearErrors, getFieldState } = useFormContext()
  // An editor keeps the entry with which it was opened, and would be loading for ever.
  const open = field.onPress ?? (() => navigation.push('Field', omit(field, ['isLoading'])))

  useNextFieldRegister(field, open)

  // An error that no row shows could not be mended, and would hold the form back.
  useEffect(() => {
    const path = plainPath(name)
    return () => {
      if (getFieldState(path).error) clearErrors(path)
    }
  }, [name, getFieldState, clearErrors])

  return { open, error: useFieldError(name), isLocked: Boolean(field.readonly || field.disabled) }
}
