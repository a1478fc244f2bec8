import type { ReactNode } from 'react'
import { BaseTralixProvider } from '#/core/store/BaseTralixProvider'
import { CategorySpecificsActionContext, CategorySpecificsStateContext } from './categorySpecificsContexts'
import { categorySpecificsSlice, initialCategorySpecificsState } from './categorySpecificsState'

/** Holds the category fields of the marketplace form on screen, whose specifics section loads them. */
export function CategorySpecificsProvider({ children }: { children?: ReactNode }) {
  return (
    <BaseTralixProvider
      slice={categorySpecificsSlice}
      initialState={initialCategorySpecificsState}
      StateContext={CategorySpecificsStateContext}
      ActionsContext={CategorySpecificsActionContext}
    >
      {children}
    </BaseTralixProvider>
  )
}
