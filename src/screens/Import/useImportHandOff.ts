import { useEffect, useEffectEvent, useState } from 'react'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { handleException } from '#/core/errors/handleException'
import { useInventoryRefresh } from '#/screens/Inventory/store/useInventoryRefresh'
import { endFirstRun, onboardingStore } from '#/screens/Onboarding/onboardingStore'
import { waitForImportedItems } from './waitForImportedItems'

const STILL_IMPORTING = 'Your items are still being imported. Pull down to refresh your inventory.'

/** Takes the seller from a finished import to the inventory; on the first run, once it has something to show. */
export function useImportHandOff() {
  const { navigate } = useAppNavigation()
  const { setView } = usePopupActions()
  const countItems = useEffectEvent(useInventoryRefresh())
  const [isWaiting, setIsWaiting] = useState(false)

  const showInventory = () => navigate('Inventory', { screen: 'InventoryHome', params: { refresh: true } })

  const endWait = useEffectEvent((found: boolean) => {
    endFirstRun()
    setIsWaiting(false)
    showInventory()
    if (!found) setView({ view: 'tooltipHelper', props: { text: STILL_IMPORTING } })
  })

  useEffect(() => {
    if (!isWaiting) return
    const leaving = new AbortController()
    waitForImportedItems(() => countItems(), leaving.signal).then(
      (found) => endWait(found),
      (error) => leaving.signal.aborted || handleException(error),
    )
    return () => leaving.abort()
  }, [isWaiting])

  return {
    isWaiting,
    onImportFinished: () => (onboardingStore.getState().importing ? setIsWaiting(true) : showInventory()),
  }
}
