import { View } from 'react-native'
import type { HitAreaProps } from './HitArea'

/** The browser knows no `hitSlop`: an unseen child that juts out of the button takes the presses instead. */
export function HitArea({ slop }: HitAreaProps) {
  // One more, since it is placed from the inside of a button's outline.
  return <View style={{ position: 'absolute', inset: -slop - 1 }} />
}
