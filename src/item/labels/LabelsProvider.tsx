import { type PropsWithChildren, useEffect } from 'react'
import { Logger } from '#/core/context/Logger'
import { BaseTralixProvider } from '#/core/store/BaseTralixProvider'
import { LabelsActionsContext, LabelsStateContext } from './labelsContexts'
import { getInitialState, labelsState } from './labelsState'
import { useLabelsAPI } from './useLabelsAPI'

function LabelsEffects() {
  const { watchChanges } = useLabelsAPI(Logger().extend('labelEffects'))
  useEffect(() => watchChanges(), [watchChanges])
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
