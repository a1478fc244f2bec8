/*
 * Gives components the sale detection state, actions and selectors through contexts that also work
 * without a provider.
 */
import { createContext, use, useMemo } from 'react'
import { saleDetectionSelectors } from './saleDetectionSelectors'
import {
  getInitialState,
  type SaleDetectionActions,
  type SaleDetectionState,
  saleDetectionState,
} from './saleDetectionState'

export const SaleDetectionStateContext = createContext<SaleDetectionState | undefined>(undefined)
export const SaleDetectionActionsContext = createContext<SaleDetectionActions | undefined>(undefined)

// Outside the provider nothing has been detected, and actions do nothing.
const NOTHING_DETECTED = getInitialState()

export const useSaleDetectionState = (): SaleDetectionState =>
  use(SaleDetectionStateContext) ?? NOTHING_DETECTED
/**
 * The fallback creators merely build action objects that nobody dispatches.
 */
export const useSaleDetectionActions = (): SaleDetectionActions =>
  use(SaleDetectionActionsContext) ?? saleDetectionState.actions

/**
 * The selectors stay the same object until the state changes, so they can serve as a dependency.
 */
export function useSaleDetectionSelectors() {
  const state = useSaleDetectionState()
  return useMemo(() => saleDetectionSelectors(state), [state])
}
