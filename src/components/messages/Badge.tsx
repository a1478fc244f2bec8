/*
 * Draws a short text on a small rounded ground, in one of a fixed set of colour pairs. The keys of
 * `LOOKS` make up the type of the `color` prop, and `Badge` looks up both the ground and the text
 * colour by that key.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Txt } from '../BaseElements/Txt'
import { borderRadius, colors, sizes } from '../theme'

const GREY = { fill: colors.grayLight, ink: colors.grayDark }

const LOOKS = {
  secondary: GREY,
  default: GREY,
  /** In place of grey, on the grey ground. */
  white: { fill: colors.white, ink: colors.grayDark },
  danger: { fill: colors.errorLightP1, ink: colors.errorLess1 },
  success: { fill: colors.tealLight, ink: colors.tealDark },
  green: { fill: colors.tralixSuccess1, ink: colors.tralixSuccess2 },
  orange: { fill: colors.orange, ink: colors.tralixBlack },
  tralixBlue: { fill: colors.blueLight, ink: colors.blueDarkPlus1 },
}

/**
 * Taken from the table, so a new look there is a valid colour at once.
 */
export type BadgeColor = keyof typeof LOOKS

interface Props {
  color?: BadgeColor
  children: ReactNode
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  testID?: string
}

/**
 * The caller's `style` comes after the fill and can override it. Text that is too long is cut to
 * one line.
 */
export function Badge({ color = 'secondary', children, style, textStyle, testID }: Props) {
  const { fill, ink } = LOOKS[color]
  return (
    <View testID={testID} style={[styles.badge, { backgroundColor: fill }, style]}>
      <Txt.Caption color={ink} numberOfLines={1} style={textStyle}>
        {children}
      </Txt.Caption>
    </View>
  )
}

/**
 * The height is a minimum, so the badge can grow with the user's font size.
 */
const styles = StyleSheet.create({
  badge: {
    minHeight: sizes.x5,
    justifyContent: 'center',
    paddingHorizontal: sizes.x2,
    borderRadius: borderRadius.small,
  },
})
