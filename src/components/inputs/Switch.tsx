/*
 * Shows a boolean that the parent owns. A press only reports the opposite value, and the thumb
 * slides when the parent passes that back.
 */
import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { ClickableViewComponent } from '../BaseElements/ClickableViewComponent'
import { moveTo, useReducedMotion } from '../loaders/motion'
import { colors } from '../theme'

interface Props {
  value: boolean
  onValueChange: (value: boolean) => void
  accessibilityLabel: string
  disabled?: boolean
  testID?: string
}

/**
 * What the thumb has left to cross: 44 of track, less 3 of padding twice and 20 of thumb, is 18.
 */
const TRAVEL = 18

export function Switch({ value, onValueChange, ...props }: Props) {
  const target = value ? TRAVEL : 0
  // Created once, already at its target, so a switch that mounts switched on does not slide into
  // place.
  const [offset] = useState(() => new Animated.Value(target))
  const still = useReducedMotion()

  // With reduced motion the duration is 0. What moveTo returns becomes the effect's cleanup.
  useEffect(() => moveTo(offset, target, still ? 0 : 100), [offset, target, still])

  return (
    <ClickableViewComponent
      role="switch"
      aria-checked={value}
      hitSlop={9}
      onPress={() => onValueChange(!value)}
      backgroundColor={value ? colors.primary : colors.blackLightPlus2}
      opacity={props.disabled ? 0.5 : 1}
      style={styles.track}
      {...props}
    >
      <Animated.View style={[styles.thumb, { transform: [{ translateX: offset }] }]} />
    </ClickableViewComponent>
  )
}

const styles = StyleSheet.create({
  track: { width: 44, height: 26, padding: 3, borderRadius: 13 },
  thumb: { width: 20, height: 20, borderRadius: 10, backgroundColor: colors.white },
})
