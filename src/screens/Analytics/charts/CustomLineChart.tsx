/*
 * Draws one or more value series as curves over a shared row of points in time, inside a Plot that
 * scrolls sideways. The number of points decides the spacing, and the extreme values decide the
 * value axis. Both give pixel positions, which Curve turns into SVG paths. Over the drawing lies a
 * pressable ChartMark for each time, with its label and the figures of the series there.
 */
import { area, curveMonotoneX, line } from 'd3-shape'
import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Defs, G, LinearGradient, Path, Stop } from 'react-native-svg'
import { colors } from '#/components/theme'
import { useMoney } from '#/core/session/useMoney'
import type { ChartEntry } from '../search/chartData'
import { AxisText } from './AxisText'
import { ChartMark } from './ChartMark'
import { Plot } from './Plot'
import { shortFigure, valueAxis } from './valueAxis'

/**
 * The title is the React key of the curve and the key of its row in the popup, so titles within
 * one chart must differ.
 */
export interface Series {
  title: string
  color: string
  areaOpacity: number
  points: ChartEntry[]
}

type Point = [x: number, y: number]

const PLOT_HEIGHT = 250
const MOST_WIDE_POINTS = 12
const INITIAL_SPACING = 20
const AXIS_MARGIN = 5

/** The series share their points in time. The first names them. */
export function CustomLineChart({ series }: { series: [Series, ...Series[]] }) {
  const money = useMoney()
  const times = series[0].points
  // Twelve points make a drawing 20 + 11 * 70 + 20 = 810 wide. With thirteen it is 20 + 12 * 40 +
  // 20 = 520, and the labels are slanted to fit the narrower columns.
  const isDense = times.length > MOST_WIDE_POINTS
  const spacing = isDense ? 40 : 70
  const xOf = (index: number) => INITIAL_SPACING + index * spacing
  const width = xOf(times.length - 1) + INITIAL_SPACING

  const values = series.flatMap(({ points }) => points.map(({ value }) => value))
  const lowest = Math.min(...values)
  // The margin keeps the span above zero even if all values are 0, since yOf divides by it: the
  // axis then runs from 0 to 5.
  const axis = valueAxis(
    lowest < 0 ? lowest - AXIS_MARGIN : 0,
    Math.max(0, ...values) + AXIS_MARGIN,
    PLOT_HEIGHT,
  )
  // Without a sale this is -1, so showUpTo is 20 + 0 + 20 = 40 and a plot at least that wide stays
  // at its start.
  const latestSale = times.findLastIndex(({ value }) => value !== 0)

  return (
    <Plot
      axis={axis}
      formatTick={(tick) => shortFigure(tick, money)}
      showUpTo={xOf(latestSale + 1) + INITIAL_SPACING}
    >
      <View style={[styles.drawing, { width, height: PLOT_HEIGHT + (isDense ? 40 : 24) }]}>
        <Svg width={width} height={PLOT_HEIGHT} aria-hidden>
          <Path
            d={times.map((_, index) => `M${xOf(index)} 0V${PLOT_HEIGHT}`).join('')}
            stroke={colors.grayLight}
            strokeDasharray="4 4"
          />
          {series.map((one) => (
            <Curve
              key={one.title}
              {...one}
              zero={axis.yOf(0)}
              at={one.points.map(({ value }, index) => [xOf(index), axis.yOf(value)])}
            />
          ))}
        </Svg>
        {times.map(({ key }, index) => (
          <ChartMark
            key={xOf(index)}
            info={{
              title: key,
              labels: series.map(({ title, color, points }) => ({
                key: title,
                color,
                value: points[index]?.value ?? 0,
                type: 'price',
              })),
            }}
            style={[styles.column, { left: xOf(index) - spacing / 2, width: spacing }]}
          >
            <AxisText style={[styles.label, isDense && styles.slanted]}>{key}</AxisText>
          </ChartMark>
        ))}
      </View>
    </Plot>
  )
}

// A monotone curve never swings beyond its points, where it would show a loss that was not made.
function Curve({ color, areaOpacity, at, zero }: Series & { at: Point[]; zero: number }) {
  // Curves share one drawing and find their gradient by id, so each needs an id of its own.
  const shade = useId()
  // A line without length and with round ends is a dot, so one path draws them all.
  const dots = at.map(([x, y]) => `M${x} ${y}h0.01`).join('')
  // Later paths cover earlier ones: the white dots, 10 wide, interrupt the line, and the coloured
  // ones, 7 wide, leave a white rim of 1.5 around them.
  return (
    <G fill="none" strokeLinecap="round">
      <Defs>
        <LinearGradient id={shade} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={color} stopOpacity={areaOpacity} />
          <Stop offset="1" stopColor={color} stopOpacity={areaOpacity / 3} />
        </LinearGradient>
      </Defs>
      <Path d={area().curve(curveMonotoneX).y0(zero)(at) ?? ''} fill={`url(#${shade})`} />
      <Path d={line().curve(curveMonotoneX)(at) ?? ''} stroke={color} strokeWidth={2.5} />
      <Path d={dots} stroke={colors.white} strokeWidth={10} />
      <Path d={dots} stroke={color} strokeWidth={7} />
    </G>
  )
}

const styles = StyleSheet.create({
  drawing: { overflow: 'hidden' },
  column: { position: 'absolute', top: 0, bottom: 0, alignItems: 'center', outlineOffset: -2 },
  label: { width: 56, marginTop: PLOT_HEIGHT + 4, textAlign: 'center' },
  slanted: { marginTop: PLOT_HEIGHT + 10, transform: [{ rotate: '-45deg' }] },
})
