import type { ComponentProps, ReactNode } from 'react'
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { PRESSED_OPACITY } from '../theme'
import { HitArea } from './HitArea'
import { withInlineStyleProps } from './withInlineStyleProps'

interface Props extends Omit<PressableProps, 'style' | 'children' | 'hitSlop' | 'onPress'> {
  /** Gets no event, so that a function with optional parameters can be handed over as it is. */
  onPress?: () => void
  /** Points by which the touch area reaches beyond each edge. */
  hitSlop?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Tell its state with `aria-checked`, `aria-selected` and the like: the browser ignores `accessibilityState`. */
export const ClickableViewComponent = withInlineStyleProps(
  ({ style, children, onPress, ...props }: Props) => (
    <Pressable
      role="button"
      {...props}
      onPress={() => onPress?.()}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {props.hitSlop ? <HitArea slop={props.hitSlop} /> : null}
      {children}
    </Pressable>
  ),
)

export type ClickableProps = ComponentProps<typeof ClickableViewComponent>

const styles = StyleSheet.create({ pressed: { opacity: PRESSED_OPACITY } })
