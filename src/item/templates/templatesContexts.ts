/*
 * Shares the templates' state and actions through two React contexts and gives the hooks that read
 * them, with fallbacks for components outside the provider.
 */
import { createContext, use, useMemo } from 'react'
import { templatesSelectors } from './templatesSelectors'
import { getInitialState, type TemplatesActions, type TemplatesState, templatesState } from './templatesState'

export const TemplatesStateContext = createContext<TemplatesState | undefined>(undefined)
export const TemplatesActionsContext = createContext<TemplatesActions | undefined>(undefined)

// Outside the provider there are no templates, and actions do nothing.
const NO_TEMPLATES = getInitialState()

export const useTemplatesState = (): TemplatesState => use(TemplatesStateContext) ?? NO_TEMPLATES
/**
 * The slice's own creators just build action objects; undispatched, these change no state.
 */
export const useTemplatesActions = (): TemplatesActions =>
  use(TemplatesActionsContext) ?? templatesState.actions

export function useTemplatesSelectors() {
  const state = useTemplatesState()
  return useMemo(() => templatesSelectors(state), [state])
}
