/*
 * Translates a chosen start and end into the marks a calendar draws. The hook compares the two by
 * local day, picks one dot or a period to match, and passes the marking type and the marks to the
 * caller's setters.
 */
import { eachDayOfInterval } from 'date-fns/eachDayOfInterval'
import { useEffect } from 'react'
import type { CalendarProps } from 'react-native-calendars'
import { extractLocalDate } from '#/core/dates/printDates'
import { colors } from '../theme'

export type MarkingType = 'dot' | 'period'

/** By local day, such as "2024-01-05". */
export type MarkedDates = NonNullable<CalendarProps['markedDates']>

const EDGE = { color: colors.blueDarkPlus3, textColor: colors.white }
const INSIDE = { selected: true, color: colors.blueLightPlus2, textColor: colors.tralixBlack }

export const markSingleDay = (day: Date): MarkedDates => ({
  [extractLocalDate(day)]: { selected: true, selectedColor: colors.blueDarkPlus3, textColor: colors.white },
})

/**
 * Later keys win, so the ends replace the INSIDE mark they first get: 5 to 7 January gives a
 * starting edge, one inside day and an ending edge. For a single day the ending edge would
 * overwrite the starting one.
 */
const markPeriod = (start: Date, end: Date): MarkedDates => ({
  ...Object.fromEntries(eachDayOfInterval({ start, end }).map((day) => [extractLocalDate(day), INSIDE])),
  [extractLocalDate(start)]: { ...EDGE, startingDay: true },
  [extractLocalDate(end)]: { ...EDGE, endingDay: true },
})

/** Keeps a calendar's marks in step with a range. While one end is missing they are left to the caller. */
export function useSetMarkedDates(
  start: Date | undefined,
  end: Date | undefined,
  setMarkingType: (type: MarkingType) => void,
  setMarkedDates: (marks: MarkedDates) => void,
): void {
  // Dates are compared by identity, so a new Date object for the same day runs this again.
  useEffect(() => {
    if (!start || !end) return
    // Two times within one day count as one day.
    const isOneDay = extractLocalDate(start) === extractLocalDate(end)
    setMarkingType(isOneDay ? 'dot' : 'period')
    setMarkedDates(isOneDay ? markSingleDay(start) : markPeriod(start, end))
  }, [start, end, setMarkingType, setMarkedDates])
}
