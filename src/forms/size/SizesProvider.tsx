import type { ReactNode } from 'react'
import { BaseTralixProvider } from '#/core/store/BaseTralixProvider'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { SIZE_PATHS } from './sizePaths'
import { SizesActionsContext, SizesStateContext } from './sizesContexts'
import { initialSizesState, sizesSlice } from './sizesState'
import { useSizeFollowsCategory } from './useSizeFollowsCategory'
import { useSizesLoader } from './useSizesLoader'

/** Holds the sizes of the enclosing form's general category. */
export function SizesProvider({ children }: { children?: ReactNode }) {
  return (
    <BaseTralixProvider
      slice={sizesSlice}
      initialState={initialSizesState}
      StateContext={SizesStateContext}
      ActionsContext={SizesActionsContext}
    >
      <SizesEffects />
      {children}
    </BaseTralixProvider>
  )
}

function SizesEffects() {
  const category = useCategoryValue(SIZE_PATHS.category)
  useSizeFollowsCategory(category?.id)
  useSizesLoader(category)
  return null
}
