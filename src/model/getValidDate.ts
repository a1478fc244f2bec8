import { convertTimestampToDate, isValidDate, toDate } from '#/core/dates/readDates'
import type { StoredDate } from './item/StoredDate'

// Any other text is read by its leading digits, which would make "2024-…" a moment in 1970.
const STARTS_LIKE_A_DATE = /^\d{4}-/

/** A stored date in any of its forms, or nothing when it is empty or unusable. */
export function getValidDate(value: StoredDate | undefined): Date | undefined {
  if (!value) return undefined
  const isDate = value instanceof Date || (typeof value === 'string' && STARTS_LIKE_A_DATE.test(value))
  const date = isDate ? toDate(value) : convertTimestampToDate(value)
  return isValidDate(date) ? date : undefined
}

/** The same in milliseconds. */
export const getValidTime = (value: StoredDate | undefined) => getValidDate(value)?.getTime()
