import { useCallback } from 'react'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import type { InventoryListItem } from '../rows/InventoryListItem'

export function useOpenItem() {
  const { navigate } = useAppNavigation()
  const startsOnOverview = useIsFlagEnabled('MOB_ITEM_ACTIONS')
  return useCallback(
    ({ itemID, title }: InventoryListItem) =>
      navigate('Item', {
        itemID,
        title,
        refreshInventory: true,
        ...(startsOnOverview && { screen: 'MarketplaceFormSelector' }),
      }),
    [navigate, startsOnOverview],
  )
}
