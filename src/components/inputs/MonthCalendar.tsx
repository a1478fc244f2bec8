/*
 * Shows one month of react-native-calendars with a header and day cells of its own. The library
 * works out the days and passes each cell its date, state and marking; a press travels back
 * through it and reaches the caller as a day text. Callers either name one `selected` day, which
 * is marked here, or pass `markedDates` of their own.
 */
import { format } from 'date-fns/format'
import { StyleSheet, View } from 'react-native'
import { Calendar, type DateData } from 'react-native-calendars'
import { Btn } from '../BaseElements/Btn'
import { ClickableViewComponent } from '../BaseElements/ClickableViewComponent'
import { Container } from '../BaseElements/Container'
import { Txt } from '../BaseElements/Txt'
import { borderRadius, colors, maxFontScale, TOUCH_TARGET } from '../theme'
import type { MarkedDates, MarkingType } from './useSetMarkedDates'

// The library's own header and days are too small to hit, and have no names in a browser.

const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat']

/**
 * The weekday row starts on Sunday, as the library does by default, and must be changed together
 * with it if a first day is ever set. The row is hidden from screen readers because each day
 * already says its weekday.
 */
function MonthHeader({
  month,
  addMonth,
}: {
  /**
   * The part that is used here of the library's own date object, which formats itself: "March
   * 2024".
   */
  month: { toString(pattern: string): string }
  addMonth: (count: number) => void
}) {
  return (
    <Container gap="x2" marginB="x1">
      <Container horizontal alignItems="center" justifyContent="space-between">
        <Btn icon iconName="chevron-left" accessibilityLabel="Previous month" onPress={() => addMonth(-1)} />
        <Txt.Title aria-live="polite">{month.toString('MMMM yyyy')}</Txt.Title>
        <Btn icon iconName="chevron-right" accessibilityLabel="Next month" onPress={() => addMonth(1)} />
      </Container>
      <View aria-hidden style={styles.weekdays}>
        {WEEKDAYS.map((weekday) => (
          <Txt.Hint key={weekday} fill align="center" maxFontSizeMultiplier={maxFontScale.compact}>
            {weekday}
          </Txt.Hint>
        ))}
      </View>
    </Container>
  )
}

interface DayProps {
  date?: DateData
  state?: string
  marking?: MarkedDates[string]
  onPress?: (date?: DateData) => void
}

/**
 * A marking with `color` belongs to a period and stretches the cell into a band, while one with
 * only `selectedColor` keeps the round shape. The spoken name is built from the date's parts, in
 * local time, because JavaScript reads a text such as "2024-03-05" as UTC, which can be the day
 * before. Its months count from 0, so month 3 is passed as 2 and the name is "Tuesday 5 March
 * 2024".
 */
function Day({ date, state, marking, onPress }: DayProps) {
  if (!date) return null
  const isToday = state === 'today'
  // The marking's `textColor` goes before this colour, which serves only days without one.
  const ink = state === 'disabled' ? colors.blackLightPlus2 : isToday ? colors.primary : colors.tralixBlack
  return (
    <ClickableViewComponent
      accessibilityLabel={format(new Date(date.year, date.month - 1, date.day), 'EEEE d MMMM yyyy')}
      disabled={marking?.disableTouchEvent || state === 'disabled'}
      onPress={() => onPress?.(date)}
      style={[
        styles.day,
        { backgroundColor: marking?.color ?? marking?.selectedColor },
        Boolean(marking?.color) && styles.inPeriod,
        marking?.startingDay && styles.first,
        marking?.endingDay && styles.last,
      ]}
    >
      <Txt
        tabular
        bold={Boolean(marking) || isToday}
        color={marking?.textColor ?? ink}
        maxFontSizeMultiplier={maxFontScale.compact}
      >
        {date.day}
      </Txt>
    </ClickableViewComponent>
  )
}

/** Days are texts such as "2024-03-05". */
interface Props {
  /**
   * Pressing this day again does nothing, because its marking disables the touch.
   */
  selected?: string
  /** Its month is shown first. */
  initialDate?: string
  minDate?: string
  /** In place of `selected`. */
  markedDates?: MarkedDates
  markingType?: MarkingType
  onDayPress: (day: string) => void
}

/**
 * `props` comes last, so that `markedDates` from the caller replaces the marking made from
 * `selected`. `onDayPress` is taken out of it, or the spread would undo the step from the
 * library's date object to a day text. `MonthHeader` and `Day` are passed as they stand, not
 * wrapped in inline functions, which would be new components at each render and mount every cell
 * afresh.
 */
export function MonthCalendar({ selected, initialDate = selected, onDayPress, ...props }: Props) {
  return (
    <Calendar
      initialDate={initialDate}
      markedDates={
        selected
          ? {
              [selected]: {
                selected: true,
                selectedColor: colors.primary,
                textColor: colors.white,
                disableTouchEvent: true,
              },
            }
          : {}
      }
      hideExtraDays
      theme={{ weekVerticalMargin: 0 }}
      customHeader={MonthHeader}
      dayComponent={Day}
      onDayPress={({ dateString }) => onDayPress(dateString)}
      {...props}
    />
  )
}

/**
 * A round day is as wide as a touch target. The ends of a band are rounded by half that size,
 * which gives a half circle at its minimum height.
 */
const styles = StyleSheet.create({
  weekdays: { flexDirection: 'row' },
  day: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
    borderRadius: borderRadius.circle,
  },
  // The days of a period touch, so that they read as one band.
  inPeriod: { width: '100%', borderRadius: 0 },
  first: { borderTopLeftRadius: TOUCH_TARGET / 2, borderBottomLeftRadius: TOUCH_TARGET / 2 },
  last: { borderTopRightRadius: TOUCH_TARGET / 2, borderBottomRightRadius: TOUCH_TARGET / 2 },
})
