/*
 * Pads its children up by the height the keyboard covers. The outer view measures the room this
 * component was given, and from that follows the offset which KeyboardAvoidingView needs when it
 * does not start at the window's top.
 */
import { type ReactNode, useState } from 'react'
import { KeyboardAvoidingView, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { layoutStyles } from '../theme'

interface Props {
  verticalOffset?: number | 'none'
  hasKeyboard?: boolean
  children: ReactNode
}

/** On Android too: drawn edge to edge, its window no longer shrinks for the keyboard. */
export function MoveUpOnKeyboardOpen({ verticalOffset = 0, hasKeyboard = true, children }: Props) {
  const screenHeight = useWindowDimensions().height
  const { bottom } = useSafeAreaInsets()
  const [ownHeight, setOwnHeight] = useState(screenHeight)
  // What is neither its own height nor the bottom inset is taken to lie above: 800 - 700 - 34
  // leaves 66.
  const spaceAbove = screenHeight - ownHeight - bottom

  return (
    <View style={layoutStyles.fill} onLayout={(event) => setOwnHeight(event.nativeEvent.layout.height)}>
      <KeyboardAvoidingView
        behavior="padding"
        enabled={hasKeyboard}
        keyboardVerticalOffset={spaceAbove + (verticalOffset === 'none' ? 0 : verticalOffset)}
        style={layoutStyles.fill}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  )
}
