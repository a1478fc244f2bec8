import { minute, second } from './timeUnits'

/** Epoch milliseconds, a date, or a text that names one. */
export type DateValue = number | string | Date

/** A time from the document database, live or after a trip through JSON. */
export interface Timestamp {
  toDate?: () => Date
  seconds?: number
  _seconds?: number
}

export type DateLike = DateValue | Timestamp | null | undefined

const DATE_TEXT = /^\d{4}-\d\d-\d\d$/
const ISO_TEXT = /^\d{4}-\d\d(-\d\d([T ]\d\d:\d\d.*)?)?$/
const ACCOUNT_TIME_TEXT = /^\w{3}, \d\d? \w{3} \d{4} \d\d:\d\d:\d\d GMT$/
const BACK_END_TIME_TEXT = /^\d{4}-\d\d-\d\d(T\d\d:\d\d:\d\d\.\d{3}Z|[T ]\d\d:\d\d:\d\d-\d\d:\d\d)$/

export const isISODateString = (value: unknown) => DATE_TEXT.test(String(value))

export const isValidDate = (value: unknown): value is Date =>
  value instanceof Date && !Number.isNaN(value.getTime())

/** Engines disagree on which other texts are dates, so those give an invalid date everywhere. */
export function toDate(value: DateValue): Date {
  if (typeof value !== 'string') return new Date(value)
  if (ISO_TEXT.test(value)) return new Date(value.replace(' ', 'T'))
  return new Date(ACCOUNT_TIME_TEXT.test(value) ? value : Number.NaN)
}

/** Year, month counted from 0, and day of a "YYYY-MM-DD" text. */
export function dateParts(dateText: string): [year: number, month: number, day: number] {
  const [year, month, day] = dateText.split('-')
  return [Number(year), Number(month) - 1, Number(day)]
}

export const fromYYYYMMDDToLocalDate = (dateText: string) => new Date(...dateParts(dateText))

/** The date whose local clock shows the value's UTC clock; local midnight for a "YYYY-MM-DD" text. */
export function getLocalDate(value: DateValue = Date.now()): Date {
  if (typeof value === 'string' && isISODateString(value)) return fromYYYYMMDDToLocalDate(value)
  const date = toDate(value)
  return new Date(date.getTime() + date.getTimezoneOffset() * minute)
}

export function minDate(...values: DateValue[]): Date {
  return new Date(Math.min(...values.map((value) => toDate(value).getTime())))
}

/** Reads epoch milliseconds (also as a text) and timestamps; the empty text for anything else. */
export function convertTimestampToDate(value: DateLike): Date | '' {
  if (!value || value instanceof Date) return ''
  // biome-ignore lint/correctness/useParseIntRadix: "0x" texts are hexadecimal
  if (typeof value === 'string') return convertTimestampToDate(Number.parseInt(value))
  if (typeof value === 'number') return isValidDate(new Date(value)) ? new Date(value) : ''
  if (typeof value.toDate === 'function') return value.toDate()
  const seconds = value.seconds || value._seconds
  return seconds ? new Date(seconds * second) : ''
}

/** Reads a time in one of the forms that the back end stores. The result may be an invalid date. */
export function getTimeDate(value: DateLike): Date | undefined {
  if (!value) return undefined
  if (typeof value === 'number') return new Date(value)
  if (typeof value === 'string') return BACK_END_TIME_TEXT.test(value) ? toDate(value) : undefined
  return convertTimestampToDate(value) || undefined
}
