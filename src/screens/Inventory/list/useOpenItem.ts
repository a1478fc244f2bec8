/*
 * Gives a callback that opens the "Item" screen for a row of a list, handing over its ID and
 * title.
 */
import { useCallback } from 'react'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import type { InventoryListItem } from '../rows/InventoryListItem'

/** `wayBack` is the parameter that tells the editor which list to return to. */
export function useOpenItem(wayBack: 'refreshInventory' | 'fromSaleDetection') {
  const { navigate } = useAppNavigation()
  const startsOnOverview = useIsFlagEnabled('MOB_ITEM_ACTIONS')
  // The computed key yields, for example, `refreshInventory: true`. With the flag off, spreading
  // `false` adds no `screen`.
  return useCallback(
    ({ itemID, title }: InventoryListItem) =>
      navigate('Item', {
        itemID,
        title,
        [wayBack]: true,
        ...(startsOnOverview && { screen: 'MarketplaceFormSelector' }),
      }),
    [navigate, startsOnOverview, wayBack],
  )
}
