import { ALWAYS_TRUE_WHITE_LIST } from './alwaysTrueWhiteList'
import { FEATURES_FLAGS, type FlagKey } from './featureFlags'
import { getInstance } from './flagClient'

/** For code outside React: the flag as it is known at this moment. */
export function isFlagEnabled(key: FlagKey, userId: string): boolean {
  const code = FEATURES_FLAGS[key]
  return ALWAYS_TRUE_WHITE_LIST.includes(code) || getInstance().isFeatureEnabled(code, userId)
}
