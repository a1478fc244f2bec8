/*
 * Gives the components below it the suggestions state and its actions through two separate
 * contexts. The state starts out idle, with an empty item identifier and no photos.
 */
import type { PropsWithChildren } from 'react'
import { BaseTralixProvider } from '#/core/store/BaseTralixProvider'
import { AISuggestionsActionsContext, AISuggestionsStateContext } from './aiSuggestionsContexts'
import { aiSuggestionsState, getInitialState } from './aiSuggestionsState'

export function AISuggestionsProvider({ children }: PropsWithChildren) {
  return (
    <BaseTralixProvider
      slice={aiSuggestionsState}
      initialState={getInitialState()}
      StateContext={AISuggestionsStateContext}
      ActionsContext={AISuggestionsActionsContext}
    >
      {children}
    </BaseTralixProvider>
  )
}
