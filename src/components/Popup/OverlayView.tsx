import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import {
  Animated,
  KeyboardAvoidingView,
  Modal,
  type ModalProps,
  Pressable,
  StyleSheet,
  useWindowDimensions,
} from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { moveTo, useReducedMotion } from '../loaders/motion'
import { takeBackKey } from '../navigation/backKey'
import { DOUBLE_TAP_MS, useCoversScreens } from '../navigation/useHasSettled'
import { borderRadius, colors, layoutStyles, overlayStyle } from '../theme'

interface Props {
  children: ReactNode
  /** Names what the sheet shows, if that changes while it is open. */
  view?: string
  /** Covers the screen in place of the sheet. */
  cover?: ReactNode
  onBackdropPress?: () => void
  animationType?: ModalProps['animationType']
  accessibilityLabel?: string
  testID?: string
}

const MAX_SHARE_OF_SCREEN = 0.82
const RISE = 160

/** A sheet over the whole app. Mount it only while it is to be seen. */
export function OverlayView({
  children,
  view = 'only',
  cover,
  onBackdropPress,
  animationType = 'fade',
  accessibilityLabel = 'Popup',
  testID,
}: Props) {
  const maxHeight = useWindowDimensions().height * MAX_SHARE_OF_SCREEN
  const { bottom } = useSafeAreaInsets()
  const still = useReducedMotion()
  const [translateY] = useState(() => new Animated.Value(still ? 0 : RISE))
  /** The second tap of a double tap on what brings a view lands on it. */
  const [settledView, setSettledView] = useState<string>()
  const takesTouches = settledView === view
  const close = () => onBackdropPress?.()
  const closeLatest = useEffectEvent(close)

  useEffect(() => takeBackKey(() => closeLatest()), [])
  useCoversScreens()
  useEffect(() => {
    const timer = setTimeout(() => setSettledView(view), DOUBLE_TAP_MS)
    return () => clearTimeout(timer)
  }, [view])
  useEffect(() => moveTo(translateY, 0, still ? 0 : 220), [translateY, still])

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={animationType}
      aria-label={accessibilityLabel}
      onRequestClose={close}
    >
      {cover ?? (
        <KeyboardAvoidingView
          behavior="padding"
          style={[styles.screen, !takesTouches && layoutStyles.untouchable]}
        >
          <Pressable role="button" aria-label="Close Overlay" onPress={close} style={styles.backdrop} />
          <Animated.View
            testID={testID}
            style={[
              layoutStyles.column,
              styles.sheet,
              { maxHeight, paddingBottom: bottom, transform: [{ translateY }] },
            ]}
          >
            {children}
          </Animated.View>
        </KeyboardAvoidingView>
      )}
    </Modal>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  // The browser gives the backdrop the first focus, and would draw a ring around the whole screen.
  backdrop: { ...StyleSheet.flatten(overlayStyle.backdrop), outlineStyle: 'solid', outlineWidth: 0 },
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: borderRadius.sheet,
    borderTopRightRadius: borderRadius.sheet,
    backgroundColor: colors.white,
  },
})
