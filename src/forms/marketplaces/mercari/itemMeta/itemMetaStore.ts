import { createFeatureStore } from '#/core/store/createFeatureStore'
import { itemMetaSlice } from './itemMetaState'

/** Holds what the Mercari form has looked up, for its rows and their editors. None of it is saved with the item. */
export const {
  Provider: ManageItemMetaProvider,
  useState: useManageItemMetaState,
  useActions: useManageItemMetaDispatcher,
} = createFeatureStore('ManageItemMeta', itemMetaSlice)
