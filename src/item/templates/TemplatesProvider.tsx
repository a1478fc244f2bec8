/*
 * Gives its children the templates store and loads the templates after mounting, through a
 * component that renders nothing and stands inside the provider, where hooks can read its
 * contexts.
 */
import { type PropsWithChildren, useEffect } from 'react'
import { BaseTralixProvider } from '#/core/store/BaseTralixProvider'
import { TemplatesActionsContext, TemplatesStateContext } from './templatesContexts'
import { getInitialState, templatesState } from './templatesState'
import { useTemplatesAPI } from './useTemplatesAPI'

function TemplatesEffects() {
  const { get } = useTemplatesAPI()
  // A changed get loads again. Without void, the effect would return a promise where React expects
  // a cleanup function.
  useEffect(() => void get(), [get])
  return null
}

export function TemplatesProvider({ children }: PropsWithChildren) {
  return (
    <BaseTralixProvider
      slice={templatesState}
      initialState={getInitialState()}
      StateContext={TemplatesStateContext}
      ActionsContext={TemplatesActionsContext}
    >
      {children}
      <TemplatesEffects />
    </BaseTralixProvider>
  )
}
