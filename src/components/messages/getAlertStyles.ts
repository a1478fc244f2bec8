/*
 * Turns the flags of an alert into a style for its box and one for its text. The kinds share
 * padding and corners and differ only in their two colours.
 */
import type { TextStyle, ViewStyle } from 'react-native'
import { borderRadius, colors, sizes } from '../theme'

function kind(backgroundColor: string, color: string) {
  return {
    container: { backgroundColor, padding: sizes.x3, borderRadius: borderRadius.base } satisfies ViewStyle,
    text: { color } satisfies TextStyle,
  }
}

/**
 * The order of the keys is the priority: with both `success` and `warning` set, the warning look
 * wins. With no flag set it is `info`.
 */
const KINDS = {
  error: kind(colors.errorLightP1, colors.errorLess1),
  warning: kind(colors.yellowLight, colors.yellowDark),
  info: kind(colors.blueLight, colors.blueDarkPlus1),
  blue: kind(colors.blueLight, colors.blueDarkPlus1),
  success: kind(colors.tralixSuccess1, colors.tralixSuccess2),
  star: kind(colors.blueLightPlus3, colors.blueDarkPlus3),
}

type AlertKind = keyof typeof KINDS
export type AlertKindFlags = Partial<Record<AlertKind, boolean>>

/** The styles of the first kind that is set, for callers that draw an alert's inside themselves. */
export function getAlertStyles(flags: AlertKindFlags) {
  return KINDS[(Object.keys(KINDS) as AlertKind[]).find((name) => flags[name]) ?? 'info']
}
