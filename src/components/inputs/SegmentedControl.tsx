/*
 * Draws a row of options as a radio group, of which the one equal to `value` is raised. The choice
 * is the caller's to keep: a press only reports the option's value, and the row changes when a new
 * `value` comes back.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ClickableViewComponent } from '../BaseElements/ClickableViewComponent'
import { Txt } from '../BaseElements/Txt'
import { borderRadius, colors, shadow, sizes } from '../theme'

interface Props<Value> {
  accessibilityLabel: string
  /**
   * Labels must differ within one control, as they serve as React keys.
   */
  options: readonly { value: Value; label: string; picture?: ReactNode }[]
  /**
   * Undefined leaves every segment unchosen, unless an option has that value itself.
   */
  value: Value | undefined
  onChange: (value: Value) => void
}

/** Two or three choices, all visible side by side. */
export function SegmentedControl<Value>({ accessibilityLabel, options, value, onChange }: Props<Value>) {
  return (
    <View role="radiogroup" aria-label={accessibilityLabel} style={styles.track}>
      {options.map((option) => {
        // Compared by identity, so options that are objects must be the same ones as `value`.
        // Pressing the chosen segment calls `onChange` again.
        const chosen = option.value === value
        return (
          <ClickableViewComponent
            key={option.label}
            role="radio"
            aria-checked={chosen}
            hitSlop={2}
            onPress={() => onChange(option.value)}
            style={[styles.segment, chosen && styles.chosen]}
          >
            {option.picture}
            <Txt medium flexShrink={1} color={chosen ? colors.tralixBlack : colors.blackLightPlus1}>
              {option.label}
            </Txt>
          </ClickableViewComponent>
        )
      })}
    </View>
  )
}

/**
 * Segments share the width equally, whatever the length of their labels. Each is at least 40 high,
 * and the hit slop of 2 on either side makes that 44 to the touch.
 */
const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    padding: sizes.x1,
    borderRadius: borderRadius.strong,
    backgroundColor: colors.blackLightPlus3,
  },
  segment: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.x2,
    minHeight: 40,
    paddingVertical: sizes.x2,
    paddingHorizontal: sizes.x1,
    borderRadius: borderRadius.base,
  },
  chosen: { backgroundColor: colors.white, ...shadow.card },
})
