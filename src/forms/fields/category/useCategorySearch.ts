import { useEffect, useState } from 'react'
import { handleException } from '#/core/errors/handleException'
import { unlessStale } from '#/core/hooks/unlessStale'
import { useCategoryAPI } from '#/marketplaces/categories/useCategoryAPI'
import type { Category } from '#/model/taxonomy/category'

interface Outcome {
  categories: Category[]
  /** The categories were searched below a parent. */
  isParentPinned?: boolean
  failure?: string
}

const categoriesSorter = (a: Category, b: Category) =>
  a.displayName && b.displayName ? a.displayName.localeCompare(b.displayName) : 0

/** The outcome of the latest search; absent before the first. It stays until the next one has ended. */
export function useCategorySearch(marketplaceID: string, text: string, parentId: string | undefined) {
  const { search } = useCategoryAPI(marketplaceID)
  const [outcome, setOutcome] = useState<Outcome>()
  const [attempts, setAttempts] = useState(0)

  useEffect(() => {
    const isParentPinned = parentId !== undefined
    // The hits of a search in the whole catalogue come best first.
    const isRanked = text !== '' && !isParentPinned
    return unlessStale(
      search({ marketplace_id: marketplaceID, text, parent_category_id: parentId }),
      (found) =>
        setOutcome({ categories: isRanked ? found : [...found].sort(categoriesSorter), isParentPinned }),
      (failure) => setOutcome({ categories: [], failure: handleException(failure).message }),
    )
  }, [search, marketplaceID, text, parentId, attempts])

  return { outcome, retry: () => setAttempts(attempts + 1) }
}
