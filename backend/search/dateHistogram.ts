import { sortedLastIndex } from 'es-toolkit/compat'
import { string } from 'yup'
import { type CalendarInterval, dateHistogramFormat } from '#/model/search/queryLanguage'
import { known, parameters, refusal } from './readRequest'
import type { Snapshot } from './Snapshot'

const MAX_BUCKETS = 10_000
const HOUR = 3_600_000
const DAY = 24 * HOUR

/** Every zone is a whole number of these from Greenwich, and changes its clocks on one. */
const QUARTER = HOUR / 4
const LONGER_THAN_ANY_INTERVAL = 32 * DAY

/** Numbers the intervals in rising order. `clock` is what the zone's clock shows, read as if it were UTC. */
const INTERVALS: Record<CalendarInterval, (time: number, clock: Date) => number> = {
  // By its first moment, so that the hour which comes twice in autumn is two.
  hour: (time, clock) => time - (clock.getTime() % HOUR),
  day: (_, clock) => Math.floor(clock.getTime() / DAY),
  month: (_, clock) => clock.getUTCFullYear() * 12 + clock.getUTCMonth(),
}

const moment = string()
  .required()
  .test('is-date', 'a bound is no date', (text) => !Number.isNaN(Date.parse(text)))

const HISTOGRAM = parameters({
  field: string().required(),
  calendar_interval: string().required(),
  time_zone: string().required(),
  format: string().oneOf([dateHistogramFormat]).required(),
  extended_bounds: parameters({ min: moment, max: moment }),
})

/** The rows by hour, day or month of a zone's calendar, without gaps. */
export function dateHistogram(given: unknown, snapshot: Snapshot, rows: number[]) {
  const { field, calendar_interval, time_zone, extended_bounds } = HISTOGRAM.validateSync(given)
  const clockText = clockOf(time_zone)
  const numberOf = known(INTERVALS, calendar_interval, 'interval')
  const column = snapshot.numbers(field)

  let [first, last] = [Date.parse(extended_bounds.min), Date.parse(extended_bounds.max)]
  for (const row of rows) {
    for (const time of column[row] ?? []) [first, last] = [Math.min(first, time), Math.max(last, time)]
  }

  const starts = intervalStarts(first, last, (time) => numberOf(time, new Date(`${clockText(time)}Z`)))
  const buckets = starts.map((key) => ({ key, key_as_string: clockText(key), held: [] as number[] }))
  for (const row of rows) {
    for (const time of column[row] ?? []) buckets[sortedLastIndex(starts, time) - 1]?.held.push(row)
  }
  return buckets
}

/** Gives a moment as "2024-01-05T13:00:00". */
function clockOf(timeZone: string) {
  try {
    // Sweden writes its dates as ISO does.
    const { format } = new Intl.DateTimeFormat('sv-SE', { timeZone, dateStyle: 'short', timeStyle: 'medium' })
    return (time: number) => format(time).replace(' ', 'T')
  } catch {
    throw refusal(`unknown time zone "${timeZone}"`)
  }
}

/** Looks for each start instead of reckoning it: where clocks change at midnight, a day has no 00:00, or two. */
function intervalStarts(first: number, last: number, intervalAt: (time: number) => number): number[] {
  function firstQuarterAfter(from: number, isReached: (time: number) => boolean) {
    let [before, reached] = [from, from + LONGER_THAN_ANY_INTERVAL]
    while (reached - before > QUARTER) {
      const middle = before + Math.floor((reached - before) / QUARTER / 2) * QUARTER
      if (isReached(middle)) reached = middle
      else before = middle
    }
    return reached
  }

  const firstQuarter = first - (first % QUARTER)
  const firstInterval = intervalAt(firstQuarter)
  let start = firstQuarterAfter(
    firstQuarter - LONGER_THAN_ANY_INTERVAL,
    (time) => intervalAt(time) >= firstInterval,
  )
  const starts: number[] = []
  while (start <= last) {
    if (starts.push(start) > MAX_BUCKETS) throw refusal(`more than ${MAX_BUCKETS} buckets`)
    const current = intervalAt(start)
    start = firstQuarterAfter(start, (time) => intervalAt(time) > current)
  }
  return starts
}
