/*
 * Draws a grey placeholder block that pulses, or stands still for those who want less motion.
 */
import { StyleSheet, View, type ViewProps } from 'react-native'
import { withInlineStyleProps } from '../BaseElements/withInlineStyleProps'
import { borderRadius, colors } from '../theme'
import { Loop } from './Loop'
import { useReducedMotion } from './motion'

/**
 * The still opacity follows the caller's style and so wins over it, as the pulse's does in Loop.
 * Size and radius can be overridden in both cases.
 */
export const SkeletonAnimated = withInlineStyleProps(({ style, ...props }: ViewProps) =>
  useReducedMotion() ? (
    <View {...props} style={[styles.block, style, styles.still]} />
  ) : (
    <Loop motion="pulse" {...props} style={[styles.block, style]} />
  ),
)

const styles = StyleSheet.create({
  block: {
    height: 100,
    width: '100%',
    borderRadius: borderRadius.medium,
    backgroundColor: colors.tralixBlack,
  },
  still: { opacity: 0.1 },
})
