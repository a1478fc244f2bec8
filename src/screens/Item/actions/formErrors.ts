import {
  type FieldError,
  type FieldErrors,
  type FieldValues,
  get,
  type UseFormSetError,
} from 'react-hook-form'
import { ValidationError } from 'yup'

/** Marks the fields that a listing's validation names. Any other failure marks nothing. */
export function setFormErrors(failure: unknown, setError: UseFormSetError<FieldValues>): void {
  if (!ValidationError.isError(failure)) return
  for (const { path, message, type = 'validate' } of failure.inner) {
    if (path && message) setError(path, { message, type, types: { ofAttempt: true } })
  }
}

function flatten(errors: unknown): FieldError[] {
  if (typeof errors !== 'object' || errors === null) return []
  return 'message' in errors ? [errors as FieldError] : Object.values(errors).flatMap(flatten)
}

/**
 * What a marketplace's form itself objects to, which the listing's validation may not know of. Not among it:
 * the errors of an earlier attempt, which another field may have mended, and hints on why a row does not open.
 */
export function formObjections(errors: FieldErrors, marketplaceID: string): string[] {
  return flatten([get(errors, 'generalDetails.images'), get(errors, `listings.${marketplaceID}`)]).flatMap(
    ({ message, type, types }) => (message && type !== 'deps' && !types?.ofAttempt ? [message] : []),
  )
}
