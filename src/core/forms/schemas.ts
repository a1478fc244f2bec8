import { boolean, number, string } from 'yup'
import { toNumber } from '#/core/numbers/toNumber'

/** Stored items hold null for an empty field: that is a missing value, not one of a wrong type. */
export const stringSchema = string().transform((value) => value ?? undefined)

/** What does not read as a number is missing, so a required number fails with its required message. */
export const numberSchema = number().transform((value, input) => toNumber(value, input))

export const booleanSchema = boolean()
  .transform((value) => (value === '' ? false : value))
  .typeError(({ label, value }) => `${label || 'This'} has an invalid value: ${JSON.stringify(value)}`)
