/*
 * Shares one item's state and bound actions through two React contexts, and gives the hooks that
 * read them. Where no provider is mounted, the hooks fall back to an idle state and to actions
 * that do nothing.
 */
import { mapValues, noop } from 'es-toolkit'
import { createContext, useContext, useMemo } from 'react'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import { bindItemSelectors, type ItemSelectors } from './itemSelectors'
import { getInitialState, type ItemState, slice } from './itemState'

export type ItemActions = BoundActions<typeof slice>

/**
 * Made once, so that the memo in useItemSelectors holds between renders outside a provider.
 */
const NO_ITEM_OPEN = getInitialState()
const NO_ACTIONS: ItemActions = mapValues(slice.actions, () => noop)

export const ItemStateContext = createContext<ItemState | undefined>(undefined)

export const ItemActionsContext = createContext<ItemActions | undefined>(undefined)

/** Outside an item provider, as in the form of a template, no item is open. */
export const useItemState = () => useContext(ItemStateContext) ?? NO_ITEM_OPEN

export const useItemActions = () => useContext(ItemActionsContext) ?? NO_ACTIONS

export function useItemSelectors(): ItemSelectors {
  const state = useItemState()
  return useMemo(() => bindItemSelectors(state), [state])
}
