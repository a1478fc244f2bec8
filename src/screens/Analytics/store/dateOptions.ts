import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays'
import { endOfDay } from 'date-fns/endOfDay'
import { startOfDay } from 'date-fns/startOfDay'
import { startOfMonth } from 'date-fns/startOfMonth'
import { startOfYear } from 'date-fns/startOfYear'
import { sub } from 'date-fns/sub'
import type { CalendarInterval } from '#/model/search/queryLanguage'

/** Whole local days: the first moment of the first and the last moment of the last. */
export type Period = readonly [start: Date, end: Date]

export interface DetailedDateRange {
  currentPeriod: Period
  /** What the summary compares with. */
  lastPeriod: Period
  /** The step of the chart over time. */
  rangeInterval: CalendarInterval
}

const MOST_DAYS_SHOWN_SINGLY = 31

const wholeDays = (first: Date, last: Date): Period => [startOfDay(first), endOfDay(last)]

/** Goes back by the calendar, where a day that a month lacks becomes its last. */
function rangeOf(
  [first, last]: Period,
  back: { days?: number; months?: number; years?: number },
  rangeInterval: CalendarInterval,
): DetailedDateRange {
  return {
    currentPeriod: wholeDays(first, last),
    lastPeriod: wholeDays(sub(first, back), sub(startOfDay(last), back)),
    rangeInterval,
  }
}

function customRange([first, last]: Period) {
  const days = differenceInCalendarDays(last, first) + 1
  if (days === 1) return rangeOf([first, last], { days }, 'hour')
  return rangeOf([first, last], { days }, days > MOST_DAYS_SHOWN_SINGLY ? 'month' : 'day')
}

/** In the order in which they are offered. A preset follows from the moment, "custom" from the chosen days. */
export const dateOptions = {
  today: { label: 'Today', getRange: (now: Date) => rangeOf([now, now], { days: 1 }, 'hour') },
  lastSevenDays: {
    label: 'Last 7 Days',
    getRange: (now: Date) => rangeOf([sub(startOfDay(now), { days: 6 }), now], { days: 7 }, 'day'),
  },
  monthToDate: {
    label: 'Month to Date',
    getRange: (now: Date) => rangeOf([startOfMonth(now), now], { months: 1 }, 'day'),
  },
  yearToDate: {
    label: 'Year to Date',
    getRange: (now: Date) => rangeOf([startOfYear(now), now], { years: 1 }, 'month'),
  },
  custom: { label: 'Custom', getRange: customRange },
}

export type DateRangeKey = keyof typeof dateOptions
