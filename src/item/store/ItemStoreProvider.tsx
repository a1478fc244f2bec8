import type { PropsWithChildren } from 'react'
import { BaseTralixProvider } from '#/core/store/BaseTralixProvider'
import { ItemActionsContext, ItemStateContext } from './itemContexts'
import { getInitialState, slice } from './itemState'

/** One item's store alone, for those who only read the item. */
export function ItemStoreProvider({ children }: PropsWithChildren) {
  return (
    <BaseTralixProvider
      slice={slice}
      initialState={getInitialState()}
      StateContext={ItemStateContext}
      ActionsContext={ItemActionsContext}
    >
      {children}
    </BaseTralixProvider>
  )
}
