import { useDebounce } from '#/core/hooks/useDebounce'
import { useInventorySelectors } from '../store/inventoryContexts'

const SLOW_SEARCH_MS = 300

/** A search that is answered at once shows no sign of loading, which would only flicker. */
export function useIsSearchSlow(): boolean {
  const isLoading = useInventorySelectors().isLoading()
  return useDebounce(isLoading, SLOW_SEARCH_MS) && isLoading
}
