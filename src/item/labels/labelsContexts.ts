import { createContext, use, useMemo } from 'react'
import type { UserLabel } from '#/model/UserLabel'
import { getInitialState, type LabelsActions, type LabelsState, labelsState } from './labelsState'

export const LabelsStateContext = createContext<LabelsState | undefined>(undefined)
export const LabelsActionsContext = createContext<LabelsActions | undefined>(undefined)

// Outside the provider there are no labels, and actions do nothing.
const NO_LABELS = getInitialState()

export const useLabelsState = (): LabelsState => use(LabelsStateContext) ?? NO_LABELS
export const useLabelsActions = (): LabelsActions => use(LabelsActionsContext) ?? labelsState.actions

/**
 * The labels for a picker: nothing, rather than an empty list, while they may be incomplete.
 * A picker drops every choice that is not among its options.
 */
export function useLoadedLabels(): UserLabel[] | undefined {
  const { status, labels } = useLabelsState()
  return useMemo(() => (status === 'loaded' ? Object.values(labels) : undefined), [status, labels])
}
