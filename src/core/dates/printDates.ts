import { format } from 'date-fns/format'
import { type DateLike, type DateValue, getLocalDate, getTimeDate, isValidDate, toDate } from './readDates'

type Printable = DateValue | null | undefined

export const months = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec']

function print(value: Printable, pattern: string): string {
  const date = value ? toDate(value) : undefined
  return isValidDate(date) ? format(date, pattern) : ''
}

const isMonthFirst = (countryCode?: string) => !countryCode || countryCode === 'US'

/** "Jan 5, 2024" */
export const prettyPrintDate = (value: Printable, countryCode?: string) =>
  print(value, isMonthFirst(countryCode) ? 'MMM d, yyyy' : 'd MMM yyyy')

/** "1/5/2024" */
export const prettyPrintDateShort = (value: Printable, countryCode?: string) =>
  print(value, isMonthFirst(countryCode) ? 'M/d/yyyy' : 'd/M/yyyy')

/** "January 5, 2024" */
export const prettyDateFullMonth = (value: Printable) => print(value, 'MMMM d, yyyy')

/** "1:30 p.m." */
export const prettyPrintTime = (value: Printable) => print(value, 'h:mm aaaa')

/** "Jan 5, 2024 - Jan 9, 2024"; today twice when one of the dates cannot be read. */
export function prettyRangeDates(values: readonly DateValue[]): string {
  const dates = values.map((value) => getLocalDate(value))
  const shown = dates.every(isValidDate) ? dates : [new Date(), new Date()]
  return shown.map((date) => prettyPrintDate(date)).join(' - ')
}

export const removeYear = (text?: string | null) => text?.split(',')[0] ?? ''

/** "1/5/2024", of the day in UTC. */
export function getDate(value: DateValue): string {
  const date = toDate(value)
  return isValidDate(date) ? `${date.getUTCMonth() + 1}/${date.getUTCDate()}/${date.getUTCFullYear()}` : ''
}

/** "2024-01-05", of the local day. */
export const extractLocalDate = (value: Date | number) => print(new Date(value), 'yyyy-MM-dd')
export const fromLocalDateToLocalYYYYMMDD = extractLocalDate
export const getTimezoneIsoDate = extractLocalDate

/** "2024-01-05", of the day in UTC. What is not a date object passes unchanged. */
export function extractISODate<Value>(value: Value | Date): Value | string {
  if (!(value instanceof Date)) return value
  return isValidDate(value) ? value.toISOString().slice(0, 10) : ''
}

/** A stored time as "1/5/2024", or as the date itself; nothing when it cannot be read. */
export function TimestampConverter(value: DateLike, asDate: true): Date | undefined
export function TimestampConverter(value: DateLike, asDate?: false, countryCode?: string): string | undefined
export function TimestampConverter(value: DateLike, asDate = false, countryCode?: string) {
  const date = getTimeDate(value)
  return asDate ? date : prettyPrintDateShort(date, countryCode) || undefined
}
