/*
 * Turns a touch, a key press or a screen reader's action into a number from min to max, and draws
 * that number as a filled track with a thumb. It keeps no copy of the value: placeOf maps the
 * value prop to pixels, moveTo maps pixels back, and both touch and keys end in change, which
 * snaps the result and hands it to onChange. The thumb therefore moves only once the parent passes
 * the new value down. Both mappings share the measured length, so they stay inverse to each other.
 */
import { clamp, round } from 'es-toolkit'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Container } from '../BaseElements/Container'
import { Txt } from '../BaseElements/Txt'
import { colors, maxFontScale, sizes, TOUCH_TARGET } from '../theme'
import { useDrag } from './useDrag'

const THUMB = sizes.x6

/** By a screen reader's actions, and by keys. */
const STEPS: Record<string, number> = { increment: 1, decrement: -1, ArrowRight: 1, ArrowLeft: -1 }

interface Props {
  label: string
  value: number
  valueText: string
  min: number
  max: number
  step: number
  onChange: (value: number) => void
}

export function Slider({ label, value, valueText, min, max, step, onChange }: Props) {
  // Pixels the thumb's centre can travel: the touch area's width less one THUMB, for the half
  // thumb of padding at each side. It starts at 1 so that moveTo does not divide by zero before
  // the first layout.
  const [length, setLength] = useState(1)
  const placeOf = (wanted: number) => ((wanted - min) / (max - min)) * length
  // The second rounding strips floating-point noise: 0.3 at step 0.1 gives 3 * 0.1 =
  // 0.30000000000000004, then 0.3. Clamping comes last, so an end that is no multiple of step can
  // still be reached.
  const change = (wanted: number) => onChange(clamp(round(Math.round(wanted / step) * step, 6), min, max))
  // x counts from the touch area's edge, padding included, so x = THUMB / 2 gives min.
  const moveTo = (x: number) => change(min + ((x - THUMB / 2) / length) * (max - min))
  // A name that STEPS lacks, such as the Tab key's, gives undefined and changes nothing.
  const stepBy = (name: string) => STEPS[name] && change(value + step * STEPS[name])

  // The first touch already moves the thumb there. The returned function serves the whole drag
  // with the x, range and onChange of the render in which it began, adding the total distance from
  // the start and not the last move's.
  const drag = useDrag(({ x }) => {
    moveTo(x)
    return ({ dx }) => moveTo(x + dx)
  })

  // The track is filled from zero, where that is on it.
  const [place, origin] = [placeOf(value), placeOf(clamp(0, min, max))]

  return (
    <Container horizontal alignItems="center" gap="x2">
      <Txt bold maxFontSizeMultiplier={maxFontScale.compact} style={styles.label}>
        {label}
      </Txt>
      <View
        {...drag}
        accessible
        tabIndex={0}
        role="slider"
        aria-label={label}
        aria-valuemin={Math.round(min / step)}
        aria-valuemax={Math.round(max / step)}
        aria-valuenow={Math.round(value / step)}
        aria-valuetext={valueText}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) => stepBy(nativeEvent.actionName)}
        onKeyDown={({ nativeEvent }) => stepBy(nativeEvent.key)}
        onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width - THUMB)}
        style={styles.touchArea}
      >
        <View style={styles.track}>
          <View style={[styles.fill, { left: Math.min(place, origin), width: Math.abs(place - origin) }]} />
          <View style={[styles.thumb, { left: place - THUMB / 2 }]} />
        </View>
      </View>
      <Txt
        tabular
        align="right"
        color={colors.blackLightPlus1}
        maxFontSizeMultiplier={maxFontScale.compact}
        style={styles.shownValue}
      >
        {valueText}
      </Txt>
    </Container>
  )
}

const styles = StyleSheet.create({
  label: { minWidth: 76 },
  shownValue: { minWidth: 36 },
  touchArea: { flex: 1, height: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: THUMB / 2 },
  track: {
    height: sizes.x1,
    justifyContent: 'center',
    borderRadius: 2,
    backgroundColor: colors.grayLightPlus1,
    // A touch is measured from the view that it hits.
    pointerEvents: 'none',
  },
  fill: { position: 'absolute', height: sizes.x1, borderRadius: 2, backgroundColor: colors.primary },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    borderWidth: 2,
    borderColor: colors.primary,
    backgroundColor: colors.white,
  },
})
