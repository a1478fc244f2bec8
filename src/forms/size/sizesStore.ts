/*
 * Builds the sizes provider and its state and action hooks from the slice.
 */
import { createFeatureStore } from '#/core/store/createFeatureStore'
import { sizesSlice } from './sizesState'

export const {
  Provider: SizesStoreProvider,
  useState: useSizesState,
  useActions: useSizesActions,
} = createFeatureStore('Sizes', sizesSlice)
