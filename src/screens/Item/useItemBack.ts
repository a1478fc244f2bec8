import { useEffect } from 'react'
import type { LeaveGuard } from '#/components/leaveGuard/LeaveGuard'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import { useStoredBoolean } from '#/core/storage/useStoredBoolean'
import { type BackMove, type BackSituation, backFromItemForm, backFromMktSelector } from './backRules'
import { useItemParams } from './useItemParams'

/** What the back buttons of the general form and of the overview do. Each gets its screen's navigation. */
export function useItemBack(askFirst: LeaveGuard['askFirst']) {
  const tabs = useAppNavigation()
  const params = useItemParams()
  const hasItemActions = useIsFlagEnabled('MOB_ITEM_ACTIONS')
  // Stored, since creating the item opens the tab anew with other parameters.
  const [fromWelcome, setFromWelcome] = useStoredBoolean(DEFAULT_STORAGE_KEYS.ITEM_FROM_WELCOME)

  useEffect(() => {
    if (params.fromWelcome) setFromWelcome(true)
  }, [params.fromWelcome, setFromWelcome])

  const follow = (rule: (situation: BackSituation) => BackMove) => (screen: { goBack(): void }) => {
    const moves: Record<BackMove, () => void> = {
      app: () => tabs.goBack(),
      // From the stack's first screen this passes on to the tabs.
      pop: () => screen.goBack(),
      inventory: () => tabs.navigate('Inventory', { screen: 'InventoryHome', params: { refresh: true } }),
      detectedSales: () => tabs.navigate('SaleDetection'),
      welcome: () => tabs.replace('Welcome'),
    }
    const move = rule({ ...params, isNewItem: !params.itemID, hasItemActions, fromWelcome })
    if (move === 'pop') return moves.pop()
    askFirst(() => {
      setFromWelcome(undefined)
      moves[move]()
    })
  }

  return { fromGeneralForm: follow(backFromItemForm), fromOverview: follow(backFromMktSelector) }
}
