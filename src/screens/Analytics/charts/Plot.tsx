import { type ReactNode, useRef } from 'react'
import { type LayoutChangeEvent, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { colors, sizes } from '#/components/theme'
import { AxisText } from './AxisText'
import type { ValueAxis } from './valueAxis'

const AXIS_WIDTH = 36
const TICK_HEIGHT = 20

interface Props {
  axis: ValueAxis
  formatTick(value: number): string
  /** How far the drawing must be in view at first, so that a long one does not open on an empty stretch. */
  showUpTo: number
  children: ReactNode
}

/** The value axis with its rules, which stand still, and over them a drawing that scrolls sideways. */
export function Plot({ axis, formatTick, showUpTo, children }: Props) {
  const scroller = useRef<ScrollViewInstance>(null)
  const isPlaced = useRef(false)

  function place({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (isPlaced.current || layout.width === 0) return
    isPlaced.current = true
    scroller.current?.scrollTo({ x: Math.max(0, showUpTo - layout.width), animated: false })
  }

  return (
    <View>
      {axis.ticks.map((tick) => (
        <View key={tick} aria-hidden style={[styles.tick, { top: axis.yOf(tick) - TICK_HEIGHT / 2 }]}>
          <AxisText style={styles.tickText}>{formatTick(tick)}</AxisText>
          <View style={[styles.rule, tick === 0 && styles.zero]} />
        </View>
      ))}
      <ScrollView ref={scroller} horizontal persistentScrollbar style={styles.drawing} onLayout={place}>
        {children}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  tick: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    height: TICK_HEIGHT,
  },
  tickText: { minWidth: AXIS_WIDTH, paddingRight: sizes.x1, textAlign: 'right' },
  rule: { flex: 1, height: 1, backgroundColor: colors.grayLightPlus1 },
  zero: { backgroundColor: colors.blackLightPlus2 },
  drawing: { marginLeft: AXIS_WIDTH },
})
