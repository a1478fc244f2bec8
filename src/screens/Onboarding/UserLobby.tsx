import { useEffect } from 'react'
import { LoadingScreen } from '#/components/loaders/LoadingScreen'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { useFlagsReady } from '#/core/flags/useFlagsReady'
import { isFirstRun, onboardingStore } from './onboardingStore'

/** Waits for the flags, on which the tabs depend, and then makes way for the seller's first screen. */
export function UserLobby() {
  const { replace } = useAppNavigation()
  const flagsReady = useFlagsReady()

  useEffect(() => {
    if (!flagsReady) return
    if (!isFirstRun()) replace('AuthenticatedStack')
    else if (onboardingStore.getState().onboarding) replace('Welcome')
    else replace('Onboarding')
  }, [flagsReady, replace])

  return <LoadingScreen />
}
