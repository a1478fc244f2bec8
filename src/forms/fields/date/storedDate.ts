import { format } from 'date-fns/format'
import { parseISO } from 'date-fns/parseISO'
import { set } from 'date-fns/set'
import { extractLocalDate, getDate } from '#/core/dates/printDates'
import { dateParts, isValidDate } from '#/core/dates/readDates'

// A day is stored as "2024-03-05", a moment as milliseconds. Both are edited as one local date.

export function readDate(value: unknown): Date | undefined {
  const date =
    typeof value === 'number' && value ? new Date(value) : typeof value === 'string' && parseISO(value)
  return isValidDate(date) ? date : undefined
}

export const storedForm = (date: Date, time?: boolean) => (time ? date.getTime() : extractLocalDate(date))

export function dateText(value: unknown, time?: boolean): string {
  const date = readDate(value)
  if (!date) return ''
  return time ? format(date, 'dd/M/yyyy - hh:mm aaa') : getDate(typeof value === 'string' ? value : date)
}

type DayPeriod = 'AM' | 'PM'

export const dayPeriodOf = (date: Date): DayPeriod => (date.getHours() < 12 ? 'AM' : 'PM')

/** All three parts at once: by way of 31 February, a day in February would end up in March. */
export function withDay(base: Date, day: string): Date {
  const changed = new Date(base)
  changed.setFullYear(...dateParts(day))
  return changed
}

/** `hour` is that of the 12-hour clock. */
export const withHour = (base: Date, hour: number, period = dayPeriodOf(base)) =>
  set(base, { hours: (hour % 12) + (period === 'PM' ? 12 : 0) })

export const withMinutes = (base: Date, minutes: number) => set(base, { minutes: Math.min(minutes, 59) })
