/*
 * Input props that the email fields of both forms share.
 */
import type { InputProps } from '#/components/inputs/Input'

export const emailInputProps = {
  label: 'Email',
  inputMode: 'email',
  autoComplete: 'email',
  autoCapitalize: 'none',
  autoCorrect: false,
} satisfies InputProps
