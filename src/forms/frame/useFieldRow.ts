import { omit, pick } from 'es-toolkit'
import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { plainPath } from '#/forms/values/keyedPath'
import { useFieldError } from '#/forms/values/useFieldError'
import type { FieldProps } from './IsolatedField'
import { useNextFieldRegister, usePlaceOnWalk } from './nextField'
import { useOpenedFields } from './openedFields'

/** An error that no row shows could not be mended, and would hold the form back. */
function useCleanErrorsUnMounted(name: string) {
  const { clearErrors, getFieldState } = useFormContext()
  useEffect(() => {
    const path = plainPath(name)
    return () => {
      if (getFieldState(path).error) clearErrors(path)
    }
  }, [name, getFieldState, clearErrors])
}

/** What makes something the row of a field, whatever it looks like: it opens the editor and is on the walk. */
export function useFieldRow(entry: FieldProps) {
  const field = { ...entry, order: usePlaceOnWalk(entry.order) }
  const navigation = useAppNavigation()
  const openedFields = useOpenedFields()

  function openEditor() {
    // The row can still be pressed while its editor slides in.
    if (!navigation.isFocused()) return
    // An editor keeps the entry with which it was opened, and would be loading for ever.
    openedFields.setState({ [field.name]: omit(field, ['isLoading']) })
    navigation.push('Field', pick(field, ['type', 'name', 'label', 'order']))
  }

  const open = field.onPress ?? openEditor
  useNextFieldRegister(field, open)
  useCleanErrorsUnMounted(field.name)

  return { open, error: useFieldError(field.name), isLocked: Boolean(field.readonly || field.disabled) }
}
