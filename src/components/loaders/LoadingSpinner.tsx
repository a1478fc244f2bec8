/*
 * Lays a backdrop with a centred white panel over its parent, holding a ring or the caller's own
 * picture above a line of text. It is shown for as long as it is mounted.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Txt } from '../BaseElements/Txt'
import { borderRadius, colors, overlayStyle, sizes } from '../theme'
import { CustomLoader } from './CustomLoader'

interface Props {
  text?: string
  textColor?: string
  testID?: string
  style?: StyleProp<ViewStyle>
  /** Drawn in place of the ring. */
  children?: ReactNode
}

/** Covers its parent and takes the touches. */
export function LoadingSpinner({
  text = 'Loading',
  textColor,
  testID = 'loading-container',
  style,
  children,
}: Props) {
  // The panel is a polite live region, so a screen reader can announce a changed text without
  // interrupting. Only null or undefined children bring the ring back; false would leave the place
  // empty.
  return (
    <View testID={testID} style={[overlayStyle.backdrop, styles.cover, style]}>
      <View role="status" aria-live="polite" style={styles.panel}>
        {children ?? <CustomLoader testID="loading-spinner" />}
        <Txt.Caption align="center" color={textColor}>
          {text}
        </Txt.Caption>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center', zIndex: 1 },
  panel: {
    minWidth: 132,
    maxWidth: 240,
    alignItems: 'center',
    gap: sizes.x3,
    padding: sizes.x4,
    borderRadius: borderRadius.strong,
    backgroundColor: colors.white,
  },
})
