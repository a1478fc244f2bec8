/*
 * Lets the user pick a range of days with two presses on a month calendar. The first press stores
 * a start without an end, and the second completes the range and reports it. The line below the
 * calendar says which of the two is awaited.
 */
import { endOfDay } from 'date-fns/endOfDay'
import { useState } from 'react'
import { extractLocalDate } from '#/core/dates/printDates'
import { fromYYYYMMDDToLocalDate } from '#/core/dates/readDates'
import { Container } from '../BaseElements/Container'
import { Txt } from '../BaseElements/Txt'
import { colors } from '../theme'
import { LaterMonthCalendar } from './LaterMonthCalendar'
import { type MarkedDates, type MarkingType, markSingleDay, useSetMarkedDates } from './useSetMarkedDates'

interface Props {
  initialRange?: { start: Date; end?: Date }
  /** At every second press: the first moment of the first day, and the last of the last. */
  onSelect: (start: Date, end: Date) => void
}

export function RangeCalendar({ initialRange, onSelect }: Props) {
  const [{ start, end }, setRange] = useState<{ start?: Date; end?: Date }>(initialRange ?? {})
  // Kept from the first render, so that later presses do not change `initialDate` and make the
  // calendar jump to another month.
  const [firstDayShown] = useState(start && extractLocalDate(start))
  const [markingType, setMarkingType] = useState<MarkingType>('dot')
  const [markedDates, setMarkedDates] = useState<MarkedDates>({})
  useSetMarkedDates(start, end, setMarkingType, setMarkedDates)

  const awaitsEnd = start && !end

  // A press closes the range only if a start is waiting and the day is not before it. After 5
  // March, pressing 8 March reports the 5th to the end of the 8th, while pressing 3 March starts a
  // new range there. With a complete range, any press starts anew.
  function press(dayKey: string) {
    const day = fromYYYYMMDDToLocalDate(dayKey)
    if (awaitsEnd && day >= start) {
      setRange({ start, end: endOfDay(day) })
      onSelect(start, endOfDay(day))
    } else {
      // Leaving out `end` drops the former one, and the marks of the old range give way to a
      // single day.
      setRange({ start: day })
      setMarkingType('dot')
      setMarkedDates(markSingleDay(day))
    }
  }

  return (
    <Container gap="x3">
      <LaterMonthCalendar
        initialDate={firstDayShown}
        markingType={markingType}
        markedDates={markedDates}
        onDayPress={press}
      />
      <Txt bold align="center" color={colors.blueDarkPlus3} aria-live="polite">
        {awaitsEnd ? 'Please Select a End Date' : 'Please Select a Start Date'}
      </Txt>
    </Container>
  )
}
