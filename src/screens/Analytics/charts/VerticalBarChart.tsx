/*
 * Draws a column for each entry: a figure, a bar and a logo, inside a Plot that scrolls sideways.
 * The value axis gives the height of the bars and the ticks behind them, and one function writes
 * the figures for both. An entry of 0 keeps its column but has no bar, and its logo is dimmed.
 */
import { StyleSheet, View } from 'react-native'
import type { ChartDetail } from '#/components/Popup/PopupViewProps'
import { SVGImages } from '#/components/pictures/SVGImages'
import { borderRadius, colors, sizes } from '#/components/theme'
import { prettyNumber } from '#/core/numbers/formatNumber'
import { useMoney } from '#/core/session/useMoney'
import type { ChartEntry } from '../search/chartData'
import { AxisText } from './AxisText'
import { ChartMark } from './ChartMark'
import { Plot } from './Plot'
import { shortFigure, valueAxis } from './valueAxis'

const PLOT_HEIGHT = 180
/**
 * Sets the width of a column as well as the distance that Plot is asked to show, so the two must
 * stay equal.
 */
const COLUMN_WIDTH = 40
/** So many fit on a small phone. */
const COLUMNS_IN_VIEW = 6
const LOGO_SIZE = 32

/** Keeps a sale in sight beside one that is a thousand times as large. */
const LEAST_BAR_HEIGHT = 2

/** A bar for each place of sale, over its logo. Some value must be above 0. */
export function VerticalBarChart({
  chartData,
  type,
}: {
  chartData: ChartEntry[]
  /**
   * With 'price' the figures are written as money, otherwise as plain numbers.
   */
  type: ChartDetail['type']
}) {
  const money = useMoney()
  const short = (value: number) => shortFigure(value, type === 'price' ? money : prettyNumber)
  const values = chartData.map(({ value }) => value)
  const highest = Math.max(...values)
  const axis = valueAxis(0, highest, PLOT_HEIGHT)
  // The axis keeps 18 free above and 6 below, so zero lies at 174 of 180. The highest bar is then
  // 174 - 18 = 156 tall, and one of half its value 78.
  const floor = axis.yOf(0)
  // Up to the last bar, as long as the highest stays in view.
  const columnsShown = Math.min(
    values.findLastIndex((value) => value > 0) + 1,
    values.indexOf(highest) + COLUMNS_IN_VIEW,
  )

  // If the highest value is at index 1 and the last sale at index 9, the smaller of 10 and 7
  // columns counts, which is 280. A view 240 wide then starts at 40, with the highest bar at its
  // left edge.
  return (
    <Plot axis={axis} formatTick={short} showUpTo={columnsShown * COLUMN_WIDTH}>
      {chartData.map(({ key, value, color = colors.blackLightPlus2 }) => (
        <ChartMark key={key} info={{ labels: [{ key, value, color, type }] }} style={styles.column}>
          <View style={[styles.track, { height: floor }]}>
            {value > 0 && (
              <>
                <AxisText color={colors.tralixBlack} backgroundColor={colors.white} marginB={2}>
                  {short(value)}
                </AxisText>
                <View
                  style={[
                    styles.bar,
                    { height: Math.max(LEAST_BAR_HEIGHT, floor - axis.yOf(value)), backgroundColor: color },
                  ]}
                />
              </>
            )}
          </View>
          <SVGImages id={`logo-${key}`} size={LOGO_SIZE} style={value === 0 && styles.unused} />
        </ChartMark>
      ))}
    </Plot>
  )
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 14, width: COLUMN_WIDTH, paddingBottom: sizes.x2, outlineOffset: -2 },
  track: { alignItems: 'center', justifyContent: 'flex-end' },
  unused: { opacity: 0.3 },
  bar: {
    width: sizes.x6,
    borderTopLeftRadius: borderRadius.medium,
    borderTopRightRadius: borderRadius.medium,
  },
})
