/*
 * Makes the provider, the hooks and the state context for the AI suggestions from their slice.
 */
import { createFeatureStore } from '#/core/store/createFeatureStore'
import { aiSuggestionsState } from './aiSuggestionsState'

export const {
  Provider: AISuggestionsProvider,
  useState: useAISuggestionsState,
  useActions: useAISuggestionsActions,
  StateContext: AISuggestionsStateContext,
} = createFeatureStore('AISuggestions', aiSuggestionsState)
