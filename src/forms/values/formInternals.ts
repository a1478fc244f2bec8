// The only file that reads the form library's private members. Its public `formState` is that of the last
// drawing, and reading it draws the reader again at every change.
import type { Control } from 'react-hook-form'

/** The form's own record, not a copy. */
export const defaultValuesOf = (control: Control) => control._defaultValues

export const errorsOf = (control: Control) => control._formState.errors

export const validatesOnChange = ({ _options: { mode } }: Control) => mode === 'onChange' || mode === 'all'
