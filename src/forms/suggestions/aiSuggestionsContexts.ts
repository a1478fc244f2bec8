/*
 * Makes a context and a hook for the suggestions state, and another such pair for the actions
 * bound to it. Each pair has its own message, which names the hook and the provider it must be
 * used within.
 */
import { createRequiredContext } from '#/core/store/createRequiredContext'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import type { AISuggestionsState, aiSuggestionsState } from './aiSuggestionsState'

export type AISuggestionsActions = BoundActions<typeof aiSuggestionsState>

export const [AISuggestionsStateContext, useAISuggestionsState] = createRequiredContext<AISuggestionsState>(
  'useAISuggestionsState must be used within a AISuggestionsProvider',
)

export const [AISuggestionsActionsContext, useAISuggestionsActions] =
  createRequiredContext<AISuggestionsActions>(
    'useAISuggestionsActions must be used within a AISuggestionsProvider',
  )
