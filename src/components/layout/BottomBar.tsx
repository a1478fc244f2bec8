import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useHasSettled } from '../navigation/useHasSettled'
import { colors, layoutStyles, sizes } from '../theme'

interface Props {
  /** Buttons, side by side: give `fill` to those that share the width. */
  children: ReactNode
  /** Above the buttons: alerts about what they did. */
  notice?: ReactNode
  /** False where the tab bar or an enclosing safe area already keeps clear of the bottom edge. */
  safeArea?: boolean
  testID?: string
}

/** It takes no second tap of a double tap on what covered the screen. */
export function BottomBar({ children, notice, safeArea = true, testID }: Props) {
  const { bottom } = useSafeAreaInsets()
  const hasSettled = useHasSettled()
  return (
    <View
      testID={testID}
      style={[styles.bar, safeArea && { paddingBottom: bottom }, !hasSettled && layoutStyles.untouchable]}
    >
      <View style={[layoutStyles.column, styles.content]}>
        {notice}
        <View style={styles.buttons}>{children}</View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderTopColor: colors.grayLightPlus1, backgroundColor: colors.white },
  content: { gap: sizes.x2, paddingVertical: sizes.x2, paddingHorizontal: sizes.x4 },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: sizes.x2 },
})
