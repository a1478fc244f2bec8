/*
 * Supplies the inventory's state and actions to the components below it, starting from the list
 * view saved on the device. The effects are mounted inside the provider because they read both
 * contexts.
 */
import { type PropsWithChildren, useState } from 'react'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import { BaseTralixProvider } from '#/core/store/BaseTralixProvider'
import { InventoryEffects } from './InventoryEffects'
import { getInitialState, type InventoryState } from './InventoryState'
import { InventoryActionsContext, InventoryStateContext } from './inventoryContexts'
import { inventorySlice } from './inventorySlice'

function withSavedListView(): InventoryState {
  const saved = getDefaultStorage().getString(DEFAULT_STORAGE_KEYS.INVENTORY_LIST_VIEW)
  // Only 'row' is taken over; any other saved value, or none, leaves the default grid, as
  // spreading `false` adds nothing.
  return { ...getInitialState(), ...(saved === 'row' && { listView: saved }) }
}

export function InventoryProvider({ children }: PropsWithChildren) {
  const [initialState] = useState(withSavedListView)
  return (
    <BaseTralixProvider
      slice={inventorySlice}
      initialState={initialState}
      StateContext={InventoryStateContext}
      ActionsContext={InventoryActionsContext}
    >
      {children}
      <InventoryEffects />
    </BaseTralixProvider>
  )
}
