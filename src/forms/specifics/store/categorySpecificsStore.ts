import { createFeatureStore } from '#/core/store/createFeatureStore'
import { categorySpecificsSlice } from './categorySpecificsState'

/** Holds the category fields of the marketplace form on screen, whose specifics section loads them. */
export const {
  Provider: CategorySpecificsProvider,
  useState: useCategorySpecificsState,
  useActions: useCategorySpecificsActions,
} = createFeatureStore('CategorySpecifics', categorySpecificsSlice)
