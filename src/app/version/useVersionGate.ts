/*
 * Compares the installed version with the minimum kept in Firestore and gives the answer as one
 * flag. A timer runs beside the check, so that a slow read cannot hold the splash screen; an
 * answer that comes later can still raise the flag.
 */
import { hide as hideSplashScreen } from 'expo-splash-screen'
import { useEffect, useState } from 'react'
import { Logger } from '#/core/context/Logger'
import { getAppVersion } from '#/core/device/deviceInfo'
import { loadDataClients } from '#/core/firebase/loadDataClients'
import type { RegionalApp } from '#/core/firebase/regionalApp'
import { useFBApp } from '#/core/session/useFBApp'
import { afterFirstScreen } from '../afterFirstScreen'
import { fetchMobileConstants } from './fetchMobileConstants'
import { hasMinRequiredVersion } from './hasMinRequiredVersion'

const SPLASH_TIME_LIMIT_MS = 3000

/** A check that fails locks nobody out. */
async function isTooOld(app: RegionalApp): Promise<boolean> {
  try {
    await afterFirstScreen()
    // Has to come before the fetch, which picks up the loaded clients without waiting.
    await loadDataClients()
    const { minRequiredVersion } = await fetchMobileConstants(app.firestore)
    return !hasMinRequiredVersion({ minRequiredVersion, currentVersion: getAppVersion() })
  } catch (error) {
    Logger()
      .extend('MobileConstants')
      .warn('The version could not be checked', { reason: String(error) })
    // Also reached when a version text cannot be compared, since the comparison throws.
    return false
  }
}

/** Whether the app must be updated; once true, it stays so. Hides the splash screen when that is known. */
export function useVersionGate(): boolean {
  const app = useFBApp()
  const [updateRequired, setUpdateRequired] = useState(false)

  useEffect(() => {
    let isCurrent = true
    const splashTimer = setTimeout(hideSplashScreen, SPLASH_TIME_LIMIT_MS)
    isTooOld(app).then((tooOld) => {
      // The state is never set back to false, so a later check cannot lift the lock.
      if (tooOld && isCurrent) setUpdateRequired(true)
      clearTimeout(splashTimer)
      hideSplashScreen()
    })
    return () => {
      // Drops the answer for the former app. The timer keeps running, so the splash screen still
      // goes.
      isCurrent = false
    }
  }, [app])

  return updateRequired
}
