/*
 * Draws a small round marker with a white ring that sets it off from what lies beneath.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '../theme'

/** Sits over the top right corner of its parent. */
export function NewsDot({ style, testID }: { style?: StyleProp<ViewStyle>; testID?: string }) {
  return <View testID={testID} style={[styles.dot, style]} />
}

/**
 * The radius is half of the 14 points of width, which makes a circle.
 */
const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -4,
    right: -7,
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.primary,
  },
})
