import { type PropsWithChildren, useEffect, useLayoutEffect } from 'react'
import { Platform } from 'react-native'
import { getAppVersion, getBuildNumber } from '#/core/device/deviceInfo'
import { useUserSelectors } from '#/core/session/userContexts'
import { getInstance } from './flagClient'
import { toOptimizelyUser } from './toOptimizelyUser'

const REFRESH_INTERVAL_MS = 60_000

/** Keeps the flag client deciding for the signed-in seller. */
export function FeatureFlagProvider({ children }: PropsWithChildren) {
  const profile = useUserSelectors().userDetails()

  // A layout effect, so that the seller is bound before any other effect asks whether the flags are known.
  useLayoutEffect(() => {
    const device = {
      device_type: Platform.OS,
      mobile_build_number: Number(getBuildNumber()),
      mobile_version: getAppVersion(),
    }
    getInstance().setUser(toOptimizelyUser(profile, device), profile?.uid)
  }, [profile])

  useEffect(() => {
    if (!profile) return
    const timer = setInterval(getInstance().refresh, REFRESH_INTERVAL_MS)
    return () => clearInterval(timer)
  }, [profile])

  return children
}
