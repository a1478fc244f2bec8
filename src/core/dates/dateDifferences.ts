import { Logger } from '#/core/context/Logger'
import { type DateValue, getLocalDate } from './readDates'
import { day, millisecond, minute, second } from './timeUnits'

const UNIT_SIZES = { milliseconds: millisecond, seconds: second, minutes: minute }

export function getDiffIn(start: number, end: number, unit: keyof typeof UNIT_SIZES = 'seconds'): number {
  return Math.abs(Math.floor((end - start) / UNIT_SIZES[unit]))
}

export function getDiffInDays(start: DateValue | null | undefined, end: DateValue = Date.now()): number {
  if (!start) return 0
  const dateStart = getLocalDate(start).getTime()
  const dateEnd = getLocalDate(end).getTime()
  if (Number.isNaN(dateEnd - dateStart)) {
    Logger().warn('There was an error parsing the dates.', { dateEnd, dateStart })
    return 0
  }
  return Math.floor((dateEnd - dateStart) / day)
}

export const dateTimestampToUnixTimestamp = (milliseconds: number) => Math.round(milliseconds / second)
