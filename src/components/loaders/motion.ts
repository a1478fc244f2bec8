import { useSyncExternalStore } from 'react'
import { AccessibilityInfo, Animated, Easing, Platform } from 'react-native'

export const SPIN_MS = 1000
export const PULSE = { ms: 750, from: 0.05, to: 0.25 }

/** Moves a value, easing out. Gives the function that stops it, as an effect's clean-up. */
export function moveTo(value: Animated.Value, toValue: number, duration: number): () => void {
  const useNativeDriver = Platform.OS !== 'web'
  const animation = Animated.timing(value, {
    toValue,
    duration,
    easing: Easing.out(Easing.ease),
    useNativeDriver,
  })
  animation.start()
  return () => animation.stop()
}

let reduced = false
let watching = false
const listeners = new Set<() => void>()

function publish(setting: boolean) {
  reduced = setting
  for (const listener of listeners) listener()
}

// The system is asked once for the whole app: a list of skeletons would otherwise ask for each.
function subscribe(listener: () => void) {
  if (!watching) {
    watching = true
    AccessibilityInfo.isReduceMotionEnabled().then(publish, () => publish(false))
    AccessibilityInfo.addEventListener('reduceMotionChanged', publish)
  }
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export function useReducedMotion(): boolean {
  return useSyncExternalStore(subscribe, () => reduced)
}
