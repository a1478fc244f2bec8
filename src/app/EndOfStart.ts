// A later part fetches itself once its module has run, and no first screen runs these.
import '#/components/inputs/LaterMonthCalendar'
import '#/forms/media/field/LaterPhotoGrid'
import '#/navigation/tabs/tabs'
import { useEffect } from 'react'
import { useFlagsReady } from '#/core/flags/useFlagsReady'
import { endStart } from '#/core/parts/laterPart'
import { useUserSelectors } from '#/core/session/userContexts'
import { useInventorySelectors } from '#/screens/Inventory/store/inventoryContexts'
import { afterFirstScreen } from './afterFirstScreen'

const LONGEST_START_MS = 10_000

/** Lets the rest of the app come once the first cards are drawn, or it is clear that none will be. */
export function EndOfStart() {
  const hasNoKey = useUserSelectors().userAuthKeys().status === 'error'
  const hasSearched = !useInventorySelectors().isStarting()
  const isOver = useFlagsReady() && (hasSearched || hasNoKey)

  useEffect(() => {
    if (isOver) afterFirstScreen().then(endStart)
    const timer = setTimeout(endStart, LONGEST_START_MS)
    return () => clearTimeout(timer)
  }, [isOver])

  return null
}
