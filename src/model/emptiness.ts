// "Empty" has several meanings here, and stored data depends on each.
import isEmpty from 'es-toolkit/compat/isEmpty'

/** Loading an item: absent, null, false, zero or the empty text. The text "0" and empty lists are values. */
export function isBlank(value: unknown): value is undefined | null | false | 0 | '' {
  return !value
}

/** Merging overrides: only an absent one falls back to the general value; null and the empty text are set. */
export function isSet<Value>(value: Value | undefined): value is Value {
  return value !== undefined
}

/** Whatever reads as the number 0, or has no content. Numbers and truth values have none. */
export function isZeroOrEmpty(value: unknown): boolean {
  return isEmpty(value) || Number(value) === 0
}

/** Listing an item: a record or list is also empty when all of its values are. */
export function isEmptyCustom(value: unknown): boolean {
  return typeof value === 'object' && value !== null
    ? Object.values(value).every(isZeroOrEmpty)
    : isZeroOrEmpty(value)
}

/** Filling a gap in the form. Unlike `isEmptyCustom`, it takes a marketplace's numeric code for a choice. */
export function isNothing(value: unknown): boolean {
  if (typeof value === 'object' && value !== null) return Object.values(value).every(isNothing)
  return typeof value === 'number' ? value === 0 : isZeroOrEmpty(value)
}
