/*
 * Makes two contexts for sizes, one for the state and one for the bound actions, each with its
 * message for use outside a provider.
 */
import { createRequiredContext } from '#/core/store/createRequiredContext'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import type { SizesState, sizesSlice } from './sizesState'

export const [SizesStateContext, useSizesState] = createRequiredContext<SizesState>(
  'useSizesState must be used within a SizesProvider',
)

export const [SizesActionsContext, useSizesActions] = createRequiredContext<BoundActions<typeof sizesSlice>>(
  'useSizesActions must be used within a SizesProvider',
)
