/*
 * Tells a component of each app state change together with the state before it, from one
 * subscription that lasts as long as the component.
 */
import { useEffect, useEffectEvent } from 'react'
import { AppState, type AppStateStatus } from 'react-native'

export function useAppStateChange(
  onChange: (to: AppStateStatus, from: string | null | undefined) => void,
): void {
  // Calls the newest onChange without subscribing again, which would reset from.
  const report = useEffectEvent(onChange)

  useEffect(() => {
    let from: string | null | undefined = AppState.currentState
    const subscription = AppState.addEventListener('change', (to) => {
      report(to, from)
      from = to
    })
    return () => subscription.remove()
  }, [])
}
