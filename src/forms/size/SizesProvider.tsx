/*
 * Gives its children a store for sizes and runs the hooks that react to the form's general
 * category.
 */
import type { ReactNode } from 'react'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { SIZE_PATHS } from './sizePaths'
import { SizesStoreProvider } from './sizesStore'
import { useSizeFollowsCategory } from './useSizeFollowsCategory'
import { useSizesLoader } from './useSizesLoader'

/** Holds the sizes of the enclosing form's general category. */
export function SizesProvider({ children }: { children?: ReactNode }) {
  return (
    <SizesStoreProvider>
      <SizesEffects />
      {children}
    </SizesStoreProvider>
  )
}

/**
 * Rendered below the store's provider because hooks called in `SizesProvider` itself could not
 * reach that store.
 */
function SizesEffects() {
  const category = useCategoryValue(SIZE_PATHS.category)
  useSizeFollowsCategory(category?.id)
  useSizesLoader(category)
  return null
}
