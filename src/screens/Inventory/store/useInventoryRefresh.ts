import { useCallback } from 'react'
import { Logger } from '#/core/context/Logger'
import { useRetrySearchKey } from '#/core/search/useRetrySearchKey'
import { useInventorySelectors } from './inventoryContexts'
import { useInventoryAPI } from './useInventoryAPI'

/** Loads the totals and the page again. Resolves to the search's total, or to nothing if it failed; never rejects. */
export function useInventoryRefresh(): () => Promise<number | undefined> {
  const api = useInventoryAPI(Logger().extend('inventoryScreen'))
  const query = useInventorySelectors().searchQuery()
  const retrySearchKey = useRetrySearchKey()

  return useCallback(async () => {
    if (!api.isLoaded) {
      // No query can succeed without the key, and its arrival starts all three.
      await retrySearchKey()
      return undefined
    }
    const [, total] = await Promise.all([
      api.queryInventoryMetrics(),
      api.querySearchResults({ query }),
      api.queryStatusMetrics({ query }),
    ])
    return total
  }, [api, query, retrySearchKey])
}
