import { handleException } from '#/core/errors/handleException'

/** The row's text for a stored value. */
export type FormatViewValue = (value: unknown) => string

/** A value that its formatter cannot read must not take the form down: its row says what went wrong. */
export function formatSafely(format: FormatViewValue, value: unknown, onFailure?: () => void): string {
  try {
    return format(value)
  } catch (error) {
    onFailure?.()
    return handleException(error).message
  }
}
