/*
 * Checks the days, the comparison period and the chart step of each date option, with each range
 * put into one line of words.
 */
import { format } from 'date-fns/format'
import { type DetailedDateRange, dateOptions } from './dateOptions'

/**
 * Mid-afternoon in local time, so that a bound left unrounded would fail the check of the hours in
 * inWords.
 */
const at = (date: string) => new Date(`${date}T15:30`)
/**
 * The step depends on the length: 10 October to 9 November is 31 days and goes by day, and one day
 * more goes by month.
 */
const custom = (first: string, last: string) => dateOptions.custom.getRange([at(first), at(last)])

function inWords({ currentPeriod, lastPeriod, rangeInterval }: DetailedDateRange) {
  const [current, last] = [currentPeriod, lastPeriod].map((period) => {
    // Both periods must run from the first to the last millisecond of their days.
    expect(period.map((date) => format(date, 'HH:mm:ss.SSS'))).toEqual(['00:00:00.000', '23:59:59.999'])
    return period.map((date) => format(date, 'yyyy-MM-dd')).join(' ')
  })
  return `${current} against ${last} by ${rangeInterval}`
}

// biome-ignore format: a case reads best on one line
test.each([
  [dateOptions.today.getRange(at('2024-03-01')), '2024-03-01 2024-03-01 against 2024-02-29 2024-02-29 by hour'],
  [dateOptions.lastSevenDays.getRange(at('2024-01-03')), '2023-12-28 2024-01-03 against 2023-12-21 2023-12-27 by day'],
  [dateOptions.monthToDate.getRange(at('2024-03-01')), '2024-03-01 2024-03-01 against 2024-02-01 2024-02-01 by day'],
  [dateOptions.monthToDate.getRange(at('2024-03-31')), '2024-03-01 2024-03-31 against 2024-02-01 2024-02-29 by day'],
  [dateOptions.yearToDate.getRange(at('2024-02-29')), '2024-01-01 2024-02-29 against 2023-01-01 2023-02-28 by month'],
  [custom('2024-05-05', '2024-05-05'), '2024-05-05 2024-05-05 against 2024-05-04 2024-05-04 by hour'],
  [custom('2024-10-10', '2024-11-09'), '2024-10-10 2024-11-09 against 2024-09-09 2024-10-09 by day'],
  [custom('2024-10-10', '2024-11-10'), '2024-10-10 2024-11-10 against 2024-09-08 2024-10-09 by month'],
])('range %#', (range, expected) => {
  expect(inWords(range)).toBe(expected)
})
