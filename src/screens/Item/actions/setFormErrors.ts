import type { FieldValues, UseFormSetError } from 'react-hook-form'
import { ValidationError } from 'yup'

/** Marks the fields that a listing's validation names. Any other failure marks nothing. */
export function setFormErrors(failure: unknown, setError: UseFormSetError<FieldValues>): void {
  if (!ValidationError.isError(failure)) return
  for (const { path, message, type = 'validate' } of failure.inner) {
    if (path && message) setError(path, { message, type })
  }
}
