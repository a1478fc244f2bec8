import { useMemo } from 'react'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { type Category, isTralixCategory } from '#/model/taxonomy/category'

/** The category that a field holds. Null, the empty text and whatever else is stored there count as none. */
export function useCategoryValue(name: string): Category | undefined {
  const value = useFieldValue(name)
  return useMemo(() => (isTralixCategory(value) ? value : undefined), [value])
}
