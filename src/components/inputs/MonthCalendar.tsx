import { Calendar, type CalendarProps } from 'react-native-calendars'
import { Icon } from '../BaseElements/Icon'
import { colors, fontSizes } from '../theme'

const THEME: CalendarProps['theme'] = {
  monthTextColor: colors.tralixBlack,
  textMonthFontWeight: '700',
  textSectionTitleColor: colors.blackLightPlus1,
  textDayHeaderFontSize: fontSizes.small,
  dayTextColor: colors.tralixBlack,
  textDayFontSize: fontSizes.base,
  textDayFontWeight: '400',
  textDisabledColor: colors.blackLightPlus2,
  todayTextColor: colors.primary,
  selectedDayBackgroundColor: colors.primary,
  selectedDayTextColor: colors.white,
}

/** Days are texts such as "2024-03-05". */
interface Props {
  selected?: string
  minDate?: string
  onDayPress: (day: string) => void
}

export function MonthCalendar({ selected, minDate, onDayPress }: Props) {
  return (
    <Calendar
      initialDate={selected}
      minDate={minDate}
      markedDates={selected ? { [selected]: { selected: true, disableTouchEvent: true } } : {}}
      hideExtraDays
      disableAllTouchEventsForDisabledDays
      theme={THEME}
      renderArrow={(direction) => <Icon name={`chevron-${direction}`} size={24} color={colors.primary} />}
      onDayPress={({ dateString }) => onDayPress(dateString)}
    />
  )
}
