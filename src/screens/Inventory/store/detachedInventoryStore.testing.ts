/*
 * Runs the inventory reducer on a plain object for tests; each action replaces `state`, so read it
 * from the store again afterwards.
 */
import { bindActionCreators } from '@reduxjs/toolkit'
import { getInitialState } from './InventoryState'
import { type InventoryActions, inventorySlice } from './inventorySlice'

/** The store without React. */
export function detachedInventoryStore() {
  const store = {
    state: getInitialState(),
    actions: bindActionCreators(inventorySlice.actions, (action) => {
      store.state = inventorySlice.reducer(store.state, action)
      return action
    }) as InventoryActions,
  }
  return store
}
