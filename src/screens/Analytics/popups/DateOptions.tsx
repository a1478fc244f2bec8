/*
 * Lets the user choose the date range, either from a list of named options or in a calendar. A
 * named option goes to the store and closes the popup at once. The custom option switches to the
 * calendar, where a selection goes to the store first and the popup closes after a short delay.
 */
import { startTransition, useEffect, useState } from 'react'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { RangeCalendar } from '#/components/inputs/RangeCalendar'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { useAnalyticsActions, useAnalyticsState } from '../store/analyticsStore'
import { type DateRangeKey, dateOptions, type Period } from '../store/dateOptions'

/** Long enough to see the chosen days marked. */
const CLOSE_DELAY = 1000

export function DateOptions({ calendarView }: PopupViewProps<'dateOptions'>) {
  // The prop only decides the first view; after that this state does.
  const [showsCalendar, setShowsCalendar] = useState(calendarView)
  const { dateRangeKey } = useAnalyticsState()
  const { setDefaultDateRange } = useAnalyticsActions()
  const { removeView } = usePopupActions()

  function choose(key: DateRangeKey) {
    // The sheet answers the press at once, and the whole page follows.
    startTransition(() => setDefaultDateRange(key))
    // The custom key alone names no days, so the popup stays open and asks for them.
    if (key === 'custom') setShowsCalendar(true)
    else removeView()
  }

  if (showsCalendar) return <CalendarView />
  return (
    <Container testID="date-options-modal" gap="x4">
      <Txt.Title role="heading">Date Options</Txt.Title>
      <Container horizontal flexWrap="wrap" gap="x2">
        {(Object.keys(dateOptions) as DateRangeKey[]).map((key) => (
          <Btn
            key={key}
            small
            role="radio"
            aria-checked={key === dateRangeKey}
            blue={key === dateRangeKey}
            outlineBlackLightPlus1={key !== dateRangeKey}
            text={dateOptions[key].label}
            onPress={() => choose(key)}
          />
        ))}
      </Container>
    </Container>
  )
}

function CalendarView() {
  const [start, end] = useAnalyticsState().detailedDateRange.currentPeriod
  const { setCustomDateRange } = useAnalyticsActions()
  const { removeView } = usePopupActions()
  // Undefined until days are picked in this calendar, so the period it starts with does not close
  // it.
  const [chosen, setChosen] = useState<Period>()

  // Ends with the calendar, so that it closes no sheet that was opened since.
  useEffect(() => {
    if (!chosen) return
    // A new selection clears the old timer and starts a full delay: with picks at 0 and 600 ms the
    // popup closes at 1600 ms. Picking the same days again counts too, as each call brings a new
    // array.
    const timer = setTimeout(removeView, CLOSE_DELAY)
    return () => clearTimeout(timer)
  }, [chosen, removeView])

  function select(...period: Period) {
    // The store gets the period right away, so closing the popup early loses nothing.
    setCustomDateRange(period)
    setChosen(period)
  }

  return (
    <Container testID="date-calendar-modal" gap="x2">
      <Txt.Title role="heading">Date Range</Txt.Title>
      <RangeCalendar initialRange={{ start, end }} onSelect={select} />
    </Container>
  )
}
