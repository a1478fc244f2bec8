import type { ReactNode } from 'react'
import { BaseTralixProvider } from '#/core/store/BaseTralixProvider'
import { ManageItemMetaDispatcherContext, ManageItemMetaStateContext } from './itemMetaContexts'
import { initialItemMetaState, itemMetaSlice } from './itemMetaState'

/** Holds what the Mercari form has looked up, for its rows and their editors. None of it is saved with the item. */
export function ManageItemMetaProvider({ children }: { children?: ReactNode }) {
  return (
    <BaseTralixProvider
      slice={itemMetaSlice}
      initialState={initialItemMetaState}
      StateContext={ManageItemMetaStateContext}
      ActionsContext={ManageItemMetaDispatcherContext}
    >
      {children}
    </BaseTralixProvider>
  )
}
