/*
 * Creates the two contexts through which the category fields are shared, one for the state and one
 * for the bound actions, each with a hook whose message names the provider it needs.
 */
import { createRequiredContext } from '#/core/store/createRequiredContext'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import type { CategorySpecificsState, categorySpecificsSlice } from './categorySpecificsState'

export const [CategorySpecificsStateContext, useCategorySpecificsState] =
  createRequiredContext<CategorySpecificsState>(
    'useCategorySpecificsState must be used within a CategorySpecificsProvider',
  )

export const [CategorySpecificsActionContext, useCategorySpecificsActions] = createRequiredContext<
  BoundActions<typeof categorySpecificsSlice>
>('useCategorySpecificsDispatcher must be used within a CategorySpecificsProvider')
