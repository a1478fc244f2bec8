/*
 * Shows the chosen date range as a pill with two parts: the name of the option on the left and the
 * days it covers on the right. Both read the analytics store and change nothing themselves. A
 * press opens the 'dateOptions' popup, where the choice is made.
 */
import { StyleSheet, View } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { borderRadius, colors, sizes, TOUCH_TARGET } from '#/components/theme'
import { formatPeriod } from '../formatPeriod'
import { useAnalyticsState } from '../store/analyticsStore'
import { dateOptions } from '../store/dateOptions'

export function DateFilterSection() {
  const { dateRangeKey, detailedDateRange } = useAnalyticsState()
  const { setView } = usePopupActions()
  // Returns a handler rather than opening at once, so it can be called while rendering. False
  // starts the popup with the list of options, true directly with the calendar.
  const open = (calendarView: boolean) => () => setView({ view: 'dateOptions', props: { calendarView } })
  const { label } = dateOptions[dateRangeKey]
  // The store also keeps the range as a key, but the days come from the current period, since a
  // custom range has no fixed ones.
  const period = formatPeriod(detailedDateRange.currentPeriod)

  return (
    <View testID="analytics-dates-filter" style={styles.pill}>
      <ClickableViewComponent
        aria-label={`Date range: ${label}`}
        width="40%"
        style={styles.part}
        onPress={open(false)}
      >
        <Txt.Small bold flexShrink={1}>
          {label}
        </Txt.Small>
        <Icon name="dropdown-main" size={16} />
      </ClickableViewComponent>
      <View style={styles.divider} />
      <ClickableViewComponent
        aria-label={`Calendar: ${period}`}
        fill
        style={styles.part}
        onPress={open(true)}
      >
        <Icon name="calendar" size={16} color={colors.blackLightPlus1} />
        <Txt.Small medium flexShrink={1}>
          {period}
        </Txt.Small>
      </ClickableViewComponent>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', borderRadius: borderRadius.circle, backgroundColor: colors.white },
  part: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.x2,
    minHeight: TOUCH_TARGET,
    padding: sizes.x2,
  },
  divider: { width: 1, marginVertical: 10, backgroundColor: colors.grayLightPlus1 },
})
