import { useUserSelectors } from '#/core/session/userContexts'
import { FEATURES_FLAGS } from './featureFlags'

const codeByKey: Record<string, string> = FEATURES_FLAGS

/** Whether the seller's profile records a beta feature, named by flag key or code, as accepted. */
export function useIsFlagAccepted(keyOrCode: string | undefined): boolean {
  const accepted = useUserSelectors().userDetails()?.flags
  return Boolean(keyOrCode && accepted?.[codeByKey[keyOrCode] ?? keyOrCode]?.value)
}
