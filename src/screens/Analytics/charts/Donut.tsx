/*
 * Draws amounts as a ring of slices around a caption. Amounts above 0 become slices, each with its
 * share, its outline, its middle and the detail for the popup. The SVG paths take a finger's
 * press, while a ChartMark placed on the middle of each slice carries its name and, if there is
 * room, its percentage. Both open the same popup with the same info.
 */
import { arc, type PieArcDatum, pie } from 'd3-shape'
import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { Txt } from '#/components/BaseElements/Txt'
import type { ChartDetail } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { borderRadius, colors, sizes, TOUCH_TARGET } from '#/components/theme'
import { formatNumber } from '#/core/numbers/formatNumber'
import { type ChartEntry, totalOf } from '../search/chartData'
import { AxisText } from './AxisText'
import { ChartMark } from './ChartMark'
import { pressableShape } from './pressableShape'

const RADIUS = 120
const SIZE = 2 * RADIUS

/** In per cent. A narrower slice has no room for its figure. */
const LEAST_WRITTEN_SHARE = 7

/**
 * The outer radius stops 1 short of the drawing's edge, which leaves room for the white stroke
 * around the slices.
 */
const ring = arc<PieArcDatum<ChartEntry>>()
  .innerRadius(65)
  .outerRadius(RADIUS - 1)
  .cornerRadius(4)
/**
 * Without the null, d3 would lay the slices out by falling value instead of in the order given.
 */
const toSlices = pie<ChartEntry>()
  .value(({ value }) => value)
  .sort(null)

/** A slice for each amount above 0, in the order given. */
export function Donut({ caption, entries }: { caption: string; entries: ChartEntry[] }) {
  const { setView } = usePopupActions()
  const shown = entries.filter(({ value }) => value > 0)
  // Taken from the same filtered list as the slices, so that the shares add up to 100: 30 out of
  // 120 gives 25. With no slices the division below never runs.
  const total = totalOf(shown)
  const slices = toSlices(shown).map((slice) => {
    const share = (100 * slice.value) / total
    const detail: ChartDetail = { ...slice.data, type: 'price', secondaryValue: `${formatNumber(share)}%` }
    return {
      ...slice.data,
      share,
      outline: ring(slice) ?? '',
      middle: ring.centroid(slice),
      info: { labels: [detail] },
    }
  })

  // The viewBox puts 0,0 at the centre, and the marks are centred too, so a slice's middle serves
  // directly as their shift. The limit is compared before rounding: a share of 6.9 stays
  // unwritten, though it would round to 7%.
  return (
    <View role="group" aria-label={caption} style={[styles.donut, slices.length === 0 && styles.empty]}>
      <Txt.Caption color={colors.blackLightPlus1}>{caption}</Txt.Caption>
      <Svg
        width={SIZE}
        height={SIZE}
        viewBox={`${-RADIUS} ${-RADIUS} ${SIZE} ${SIZE}`}
        aria-hidden
        style={styles.ring}
      >
        {slices.map(({ key, outline, color = colors.blackLightPlus2, info }) => (
          <Path
            key={key}
            d={outline}
            fill={color}
            stroke={colors.white}
            strokeWidth={1}
            {...pressableShape(() => setView({ view: 'analyticsInfo', props: info }))}
          />
        ))}
      </Svg>
      {slices.map(({ key, share, middle: [x, y], info }) => (
        <ChartMark
          key={key}
          info={info}
          style={[styles.mark, { transform: [{ translateX: x }, { translateY: y }] }]}
        >
          {share >= LEAST_WRITTEN_SHARE && (
            <AxisText color={colors.tralixBlack} style={styles.share}>{`${Math.round(share)}%`}</AxisText>
          )}
        </ChartMark>
      ))}
    </View>
  )
}

/**
 * The empty ring is a border of 55 on a radius of 120, which leaves the same hole of 65 that the
 * slices have.
 */
const styles = StyleSheet.create({
  donut: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center', width: SIZE, height: SIZE },
  empty: { borderWidth: 55, borderRadius: RADIUS, borderColor: colors.blackLightPlus3 },
  ring: { position: 'absolute' },
  // For the keyboard and the screen reader. A finger goes through to the slice: the marks of narrow ones overlap.
  mark: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    pointerEvents: 'none',
  },
  share: {
    paddingHorizontal: sizes.x1,
    paddingVertical: 1,
    borderRadius: borderRadius.strong,
    backgroundColor: colors.white,
    pointerEvents: 'none',
  },
})
