import { View } from 'react-native'
import type { HitAreaProps } from './HitArea'

/** The browser knows no `hitSlop`: an unseen child that juts out of the button takes the presses instead. */
export function HitArea({ slop }: HitAreaProps) {
  return <View style={{ position: 'absolute', inset: -slop }} />
}
