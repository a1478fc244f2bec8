/*
 * Gives a component the live state of one flag. It reads the shared client as an external store,
 * so a new answer or another bound user makes the hook look again.
 */
import { useEffect, useSyncExternalStore } from 'react'
import { monitoring } from '#/core/services/monitoring'
import { useUserSelectors } from '#/core/session/userContexts'
import { ALWAYS_TRUE_WHITE_LIST } from './alwaysTrueWhiteList'
import { FEATURES_FLAGS, type FlagKey } from './featureFlags'
import { getInstance } from './flagClient'

export function useIsFlagEnabled(key: FlagKey): boolean {
  const userId = useUserSelectors().crossEnvUserId()
  const code = FEATURES_FLAGS[key]
  const client = getInstance()
  // The snapshot is a plain boolean, so a notification re-renders the component just when this
  // flag flips.
  const isEnabled = useSyncExternalStore(client.subscribe, () => client.isFeatureEnabled(code, userId))

  // Reports the client's answer, before the white list is applied.
  useEffect(() => monitoring.addFeatureFlagEvaluation(key, isEnabled), [key, isEnabled])

  return isEnabled || ALWAYS_TRUE_WHITE_LIST.includes(code)
}
