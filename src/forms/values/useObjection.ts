import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { useFieldError } from './useFieldError'

/**
 * Keeps an error on a field for as long as there is a message, although every write to the field clears it.
 * It holds the listing back, unless its type is "deps".
 */
export function useObjection(name: string, message: string | undefined, type = 'validate'): void {
  const { setError, clearErrors, getFieldState } = useFormContext()
  const shown = useFieldError(name)

  useEffect(() => {
    if (!message) return
    return () => {
      if (getFieldState(name).error?.message === message) clearErrors(name)
    }
  }, [name, message, clearErrors, getFieldState])

  useEffect(() => {
    if (message && shown !== message) setError(name, { type, message })
  }, [name, message, type, shown, setError])
}
