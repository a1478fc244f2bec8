/*
 * Gives the item-meta state and its bound actions a context each, with the hook that reads it. As
 * they are apart, a component that only dispatches need not subscribe to the state.
 */
import { createRequiredContext } from '#/core/store/createRequiredContext'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import type { ItemMetaState, itemMetaSlice } from './itemMetaState'

export const [ManageItemMetaStateContext, useManageItemMetaState] = createRequiredContext<ItemMetaState>(
  'useManageItemMetaState must be used within a ManageItemMetaProvider',
)

export const [ManageItemMetaDispatcherContext, useManageItemMetaDispatcher] = createRequiredContext<
  BoundActions<typeof itemMetaSlice>
>('useManageItemMetaDispatcher must be used within a ManageItemMetaProvider')
