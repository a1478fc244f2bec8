/*
 * Redraws its caller when the keyboard has finished showing or hiding. The events only signal a
 * change; the answer is read from Keyboard itself.
 */
import { useSyncExternalStore } from 'react'
import { Keyboard } from 'react-native'

function subscribe(onChange: () => void) {
  const shown = Keyboard.addListener('keyboardDidShow', onChange)
  const hidden = Keyboard.addListener('keyboardDidHide', onChange)
  return () => {
    shown.remove()
    hidden.remove()
  }
}

export function useKeyboardOpen(): boolean {
  return useSyncExternalStore(subscribe, () => Keyboard.isVisible())
}
