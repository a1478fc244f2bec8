/*
 * Gives components access to the inventory's state, actions and selectors through two separate
 * contexts, so a component that only dispatches need not render again when the state changes. Each
 * hook has a fallback and works without a provider.
 */
import { mapValues } from 'es-toolkit/object'
import { createContext, use, useMemo } from 'react'
import { getInitialState, type InventoryState } from './InventoryState'
import { type InventoryActions, inventorySlice } from './inventorySlice'
import { inventoryStateSelectors } from './inventoryStateSelectors'

export const InventoryStateContext = createContext<InventoryState | undefined>(undefined)
export const InventoryActionsContext = createContext<InventoryActions | undefined>(undefined)

// Outside the provider nothing has been searched, and actions do nothing.
const NO_INVENTORY = getInitialState()

export const useInventoryState = (): InventoryState => use(InventoryStateContext) ?? NO_INVENTORY
export const useInventoryActions = (): InventoryActions =>
  use(InventoryActionsContext) ?? inventorySlice.actions

type Selectors = typeof inventoryStateSelectors
type BoundSelectors = { [Name in keyof Selectors]: () => ReturnType<Selectors[Name]> }

/**
 * Turns each selector into a function without arguments, bound to the current state. Nothing is
 * computed until one is called, and the set is rebuilt only when the state changes.
 */
export function useInventorySelectors(): BoundSelectors {
  const state = useInventoryState()
  return useMemo(
    () => mapValues(inventoryStateSelectors, (select) => () => select(state)) as BoundSelectors,
    [state],
  )
}
