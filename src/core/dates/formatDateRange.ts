import { extractLocalDate, months } from './printDates'
import { minute } from './timeUnits'

export type DateFormat = 'short' | 'shortWithYear' | 'detailed' | 'detailedWithYear'
type Zone = 'utc' | 'local'

const WITHOUT_YEAR: Partial<Record<DateFormat, DateFormat>> = {
  shortWithYear: 'short',
  detailedWithYear: 'detailed',
}

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** The date whose UTC fields show the clock of the zone. */
const onClockOf = (zone: Zone, date: Date) =>
  zone === 'utc' ? date : new Date(date.getTime() - date.getTimezoneOffset() * minute)

/** "Jan 5", "Jan 5, 2024", "Jan 5, 1:05:09 PM" or "Jan 5 2024, 1:05:09 PM". */
export function dateFormatter(date: Date, format: DateFormat = 'short', zone: Zone = 'utc'): string {
  const clock = onClockOf(zone, date)
  const day = `${months[clock.getUTCMonth()]} ${clock.getUTCDate()}`
  const year = clock.getUTCFullYear()
  const hour = clock.getUTCHours()
  const time = `${hour % 12 || 12}:${twoDigits(clock.getUTCMinutes())}:${twoDigits(clock.getUTCSeconds())} ${hour < 12 ? 'AM' : 'PM'}`
  return {
    short: day,
    shortWithYear: `${day}, ${year}`,
    detailed: `${day}, ${time}`,
    detailedWithYear: `${day} ${year}, ${time}`,
  }[format]
}

/** Says a shared year once, at the end: "Jan 1 - Jan 15, 2024". A single day is "Jan 15" in every format. */
export function formatDateRange(
  from: Date,
  to: Date,
  format: DateFormat = 'short',
  zone: Zone = 'utc',
): string {
  if (extractLocalDate(from) === extractLocalDate(to)) return dateFormatter(from, 'short', zone)

  const year = onClockOf(zone, from).getUTCFullYear()
  const shortened = year === onClockOf(zone, to).getUTCFullYear() ? WITHOUT_YEAR[format] : undefined
  const first = dateFormatter(from, shortened ?? format, zone)
  const last = dateFormatter(to, shortened ?? format, zone)
  if (first === last) return first
  return shortened ? `${first} - ${last}, ${year}` : `${first} - ${last}`
}
