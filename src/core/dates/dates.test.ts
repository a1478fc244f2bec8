import { getDiffInDays } from './dateDifferences'
import { extractLocalDate, prettyPrintTime, prettyRangeDates, TimestampConverter } from './printDates'
import { fromYYYYMMDDToLocalDate } from './readDates'
import { TimestampTimeAgo } from './TimestampTimeAgo'
import { day, minute, second } from './timeUnits'

const instant = new Date('2024-01-05T15:00:00Z')

test.each([
  [instant.getTime(), instant],
  ['2024-01-05T15:00:00.000Z', instant],
  ['2024-01-05 10:00:00-05:00', instant],
  [{ _seconds: instant.getTime() / second }, instant],
  [{ toDate: () => instant }, instant],
  ['2024-01-05', undefined],
  [0, undefined],
])('the stored time %j reads as %p', (value, date) => {
  expect(TimestampConverter(value, true)).toEqual(date)
})

test('a day stays that day in every time zone', () => {
  const date = fromYYYYMMDDToLocalDate('2024-01-05')

  expect(extractLocalDate(date)).toBe('2024-01-05')
  expect(TimestampConverter(date.getTime())).toBe('1/5/2024')
  expect(TimestampConverter(date.getTime(), false, 'UK')).toBe('5/1/2024')
  expect(prettyRangeDates(['2024-01-05', '2024-01-09'])).toBe('Jan 5, 2024 - Jan 9, 2024')
  expect(prettyPrintTime(date.getTime() + 5 * minute)).toBe('12:05 a.m.')
})

test.each([
  ['2024-01-01', '2024-01-31', 30],
  ['Mon, 01 Jan 2024 15:00:00 GMT', instant, 4],
  ['abc', instant, 0],
])('from %p to %p is %p days', (start, end, days) => {
  expect(getDiffInDays(start, end)).toBe(days)
})

test.each([
  [-5 * second, 'Less than one minute ago'],
  [90 * second, '1 min ago'],
  [150 * minute, '2 hours ago'],
  [30.25 * day, '30 days ago'],
  [32 * day, '1 month ago'],
  [360 * day, '1 year ago'],
])('on the last day of January, an age of %p ms is %p', (age, text) => {
  jest.useFakeTimers({ now: new Date(2024, 0, 31, 12) })
  expect(TimestampTimeAgo(Date.now() - age)).toBe(text)
})
