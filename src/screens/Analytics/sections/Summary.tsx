/*
 * Compares the current period with the previous one for sold items, listed items and average sale
 * price. One search brings three pairs of numbers, and each pair becomes a row: the current figure
 * on the left, the previous on the right and a badge with the trend between them. SummaryItem
 * formats the two outer figures, while the badge works on the plain numbers.
 */
import { StyleSheet, View } from 'react-native'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { borderRadius, colors, fontSizes, sizes } from '#/components/theme'
import { useMoney } from '#/core/session/useMoney'
import { formatPeriod } from '../formatPeriod'
import type { Comparison } from '../search/chartData'
import { useAnalyticsChart } from '../search/useAnalyticsChart'
import { useAnalyticsState } from '../store/analyticsStore'
import type { Period } from '../store/dateOptions'
import { ChartSection } from './ChartSection'
import { computeTrend } from './computeTrend'

/** Longer figures are set smaller, so that two of them fit beside the badge. */
const MOST_LARGE_CHARACTERS = 7

/**
 * The spoken word stands in for the arrow in the badge's label. Without an icon the badge draws
 * the two bars of styles.equals instead.
 */
const TRENDS = {
  up: { fill: colors.tralixSuccess1, ink: colors.tralixSuccess2, icon: 'arrow_drop_up', spoken: 'Up' },
  down: { fill: colors.errorLightP1, ink: colors.error, icon: 'arrow_drop_down', spoken: 'Down' },
  neutral: { fill: colors.grayLightPlus1, ink: colors.tralixBlack, icon: undefined, spoken: 'Unchanged' },
} as const

export function Summary() {
  const chart = useAnalyticsChart((api, filters) => api.getComparisonData(filters))
  const money = useMoney()
  return (
    <ChartSection title="Summary" testID="summary-section" chart={chart} placeholderHeight={400}>
      {({ soldItems, listedItems, averageSalePrice }) => (
        <>
          <SummaryItem title="Number of sold items" {...soldItems} />
          <SummaryItem title="Number of listed items" {...listedItems} />
          <SummaryItem title="Average sale price" {...averageSalePrice} format={money} />
        </>
      )}
    </ChartSection>
  )
}

/**
 * Counts keep the default format, plain String; the average price passes money.
 */
function SummaryItem({
  title,
  current,
  previous,
  format = String,
}: Comparison & { title: string; format?: (value: number) => string }) {
  // These dates come from the store, not from the answer. They fit the figures because
  // useAnalyticsChart stops returning loaded data once the filters change.
  const { currentPeriod, lastPeriod } = useAnalyticsState().detailedDateRange
  const [now, before] = [format(current), format(previous)]
  // Both figures take the size that the longer one needs, so they stay comparable. With 7 and 5
  // characters both are large; with 8 and 5 both are set smaller.
  const size =
    Math.max(now.length, before.length) > MOST_LARGE_CHARACTERS ? fontSizes.title : fontSizes.display
  return (
    <Container role="group" aria-label={title} gap="x1">
      <Txt.Caption color={colors.blackLightPlus1}>{title}</Txt.Caption>
      <Container horizontal alignItems="center" gap="x2">
        <SummaryItemFieldNumber
          value={now}
          size={size}
          period={currentPeriod}
          color={colors.tralixBlack}
          align="left"
        />
        <SummaryItemFieldPercentage current={current} previous={previous} />
        <SummaryItemFieldNumber
          value={before}
          size={size}
          period={lastPeriod}
          color={colors.blackLightPlus1}
          align="right"
        />
      </Container>
    </Container>
  )
}

interface NumberProps {
  value: string
  size: number
  period: Period
  color: string
  align: 'left' | 'right'
}

/**
 * The rest, color and align, goes to the figure and to its dates alike.
 */
function SummaryItemFieldNumber({ value, size, period, ...look }: NumberProps) {
  return (
    <Container fill>
      <Txt bold tabular size={size} {...look}>
        {value}
      </Txt>
      <Txt.Small {...look}>{formatPeriod(period)}</Txt.Small>
    </Container>
  )
}

function SummaryItemFieldPercentage({ current, previous }: Comparison) {
  // Equal numbers are picked out first, then 5 against 3 is up and 3 against 5 is down. Two zeros
  // are neutral. The numbers were rounded to the cent by figure in chartData.ts, so a smaller
  // difference in the raw sums does not tip the arrow.
  const { fill, ink, icon, spoken } =
    TRENDS[current === previous ? 'neutral' : current > previous ? 'up' : 'down']
  const trend = computeTrend(current, previous)
  // Read out as one element. Without the label the direction would be lost, as it is otherwise
  // only in the arrow and the colour.
  return (
    <View
      accessible
      role="img"
      aria-label={`${spoken} ${trend}`}
      style={[styles.badge, { backgroundColor: fill }]}
    >
      {icon ? (
        <Icon name={icon} size={22} color={ink} style={styles.arrow} />
      ) : (
        <View style={styles.equals} />
      )}
      <Txt.Small bold tabular color={ink}>
        {trend}
      </Txt.Small>
    </View>
  )
}

/**
 * The equals sign is the top and bottom border of a box 6 high: two lines of 2 with a gap of 2.
 * The badge has minimum sizes only, so a long trend widens it.
 */
const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.x1,
    minWidth: 50,
    minHeight: sizes.x7,
    paddingHorizontal: sizes.x2,
    borderRadius: borderRadius.base,
  },
  // The triangle fills less than half of its square.
  arrow: { marginHorizontal: -6 },
  equals: { width: 8, height: 6, borderTopWidth: 2, borderBottomWidth: 2, borderColor: TRENDS.neutral.ink },
})
