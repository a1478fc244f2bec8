/*
 * Lists the top sellers as rows of label, count and bar, one for each place up to
 * TOP_SELLING_SIZE, above an axis of counts. The highest count sets the scale for the bars as well
 * as for CountAxis, so the two agree. A press on a row shows its count together with the money it
 * brought in.
 */
import { range } from 'es-toolkit'
import { StyleSheet, View } from 'react-native'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { borderRadius, colors, sizes, TOUCH_TARGET } from '#/components/theme'
import { useMoney } from '#/core/session/useMoney'
import { TOP_SELLING_SIZE } from '../search/analyticsQueries'
import type { TopSeller } from '../search/chartData'
import { AxisText } from './AxisText'
import { ChartMark } from './ChartMark'

const BAR_COLOR = colors.blueLightPlus1
/**
 * Three sections need four ticks, as both ends have one.
 */
const SECTIONS = 3

/** The places that nothing has taken stay as empty bars. Some count must be above 0. */
export function HorizontalBarChart({ bars }: { bars: TopSeller[] }) {
  const money = useMoney()
  // This count fills the track and the others take their part of it: 5 beside a highest of 20
  // gives a width of 25%.
  const highest = Math.max(...bars.map(({ count }) => count))

  return (
    <Container gap="x1">
      {range(TOP_SELLING_SIZE).map((place) => {
        // Past the end of a short list this is undefined, and a vacant track takes the place. Bars
        // beyond TOP_SELLING_SIZE are not drawn.
        const bar = bars[place]
        if (!bar) return <View key={place} style={[styles.track, styles.vacant]} />
        const { label, count, total } = bar
        return (
          <ChartMark
            key={place}
            info={{
              labels: [
                {
                  key: label,
                  verbatim: true,
                  value: count,
                  color: BAR_COLOR,
                  type: 'items',
                  secondaryValue: money(total),
                },
              ],
            }}
            style={styles.row}
          >
            <Container horizontal gap="x3">
              <Txt bold fill color={colors.blueDarkPlus3}>
                {label}
              </Txt>
              <Txt bold tabular>
                {count}
              </Txt>
            </Container>
            <View style={styles.track}>
              <View style={[styles.bar, { width: `${(100 * count) / highest}%` }]} />
            </View>
          </ChartMark>
        )
      })}
      <CountAxis highest={highest} />
    </Container>
  )
}

/** Only whole numbers are written: nobody sells a third of an item. */
function CountAxis({ highest }: { highest: number }) {
  // A highest count of 6 gives 0, 2, 4 and 6, all written. With 10 the inner ticks fall on 3.33
  // and 6.67 and keep their mark without a number. Multiplying before dividing keeps whole ticks
  // exactly whole.
  const ticks = range(SECTIONS + 1).map((step) => (step * highest) / SECTIONS)
  return (
    <View aria-hidden style={styles.axis}>
      {ticks.map((tick) => (
        <View key={tick} style={styles.tick}>
          <AxisText style={styles.tickText}>{Number.isInteger(tick) ? tick : ''}</AxisText>
        </View>
      ))}
    </View>
  )
}

/**
 * A tick is 1 wide, so its text is positioned absolutely and centred on it; in the normal flow it
 * would be squeezed into that width.
 */
const styles = StyleSheet.create({
  row: { gap: sizes.x1, minHeight: TOUCH_TARGET, paddingBottom: sizes.x2 },
  track: { height: sizes.x3, borderRadius: borderRadius.base, backgroundColor: colors.blackLightPlus3 },
  vacant: { marginVertical: sizes.x2 },
  bar: { height: '100%', borderRadius: borderRadius.base, backgroundColor: BAR_COLOR },
  axis: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    height: sizes.x6,
    borderTopWidth: 1,
    borderColor: colors.blackLightPlus2,
  },
  tick: { alignItems: 'center', width: 1, height: sizes.x1, backgroundColor: colors.blackLightPlus2 },
  tickText: { position: 'absolute', top: sizes.x1, width: sizes.x8, textAlign: 'center' },
})
