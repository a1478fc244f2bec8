/*
 * Holds the labels state for the components below it and keeps a Firestore listener feeding it.
 * The listener lives in a child that renders nothing, because it needs the contexts that the
 * provider supplies.
 */
import { type PropsWithChildren, useEffect } from 'react'
import { Logger } from '#/core/context/Logger'
import { BaseTralixProvider } from '#/core/store/BaseTralixProvider'
import { LabelsActionsContext, LabelsStateContext, useLabelsState } from './labelsContexts'
import { getInitialState, labelsState } from './labelsState'
import { useLabelsAPI } from './useLabelsAPI'

function LabelsEffects() {
  const { watchChanges, reconnect } = useLabelsAPI(Logger().extend('labelEffects'))
  const { reloads } = useLabelsState()
  useEffect(() => {
    if (reloads > 0) reconnect()
    // React calls the returned function before the next run, so a reload or another seller never
    // leaves two listeners open.
    return watchChanges()
  }, [watchChanges, reconnect, reloads])
  return null
}

export function LabelsProvider({ children }: PropsWithChildren) {
  return (
    <BaseTralixProvider
      slice={labelsState}
      initialState={getInitialState()}
      StateContext={LabelsStateContext}
      ActionsContext={LabelsActionsContext}
    >
      {children}
      <LabelsEffects />
    </BaseTralixProvider>
  )
}
