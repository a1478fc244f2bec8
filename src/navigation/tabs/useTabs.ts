import { useSyncExternalStore } from 'react'
import { getInstance } from '#/core/flags/flagClient'
import { isFlagEnabled } from '#/core/flags/isFlagEnabled'
import { useFlagsReady } from '#/core/flags/useFlagsReady'
import { useUserSelectors } from '#/core/session/userContexts'
import { type Tab, tabs } from './tabs'

/**
 * The tabs that the seller's flags allow, and none before those are known: a link that starts the app leads
 * past the lobby, and would be lost if its tab came later.
 */
export function useTabs(): Tab[] | undefined {
  const userId = useUserSelectors().crossEnvUserId() ?? ''
  const isAllowed = ({ flag }: Tab) => !flag || isFlagEnabled(flag.key, userId) === flag.is
  useSyncExternalStore(getInstance().subscribe, () => tabs.map(isAllowed).join())
  const areFlagsKnown = useFlagsReady() || getInstance().isReady()

  return areFlagsKnown ? tabs.filter(isAllowed) : undefined
}
