import { useCallback } from 'react'
import { Logger } from '#/core/context/Logger'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useRetrySearchKey } from '#/core/search/useRetrySearchKey'
import { useSaleDetectionRefresh } from '#/screens/SaleDetection/store/useSaleDetectionRefresh'
import { useInventorySelectors } from './inventoryContexts'
import { useInventoryAPI } from './useInventoryAPI'

/**
 * Loads the totals, the page and the detected sales again. Resolves to the search's total, or to nothing if it
 * failed; never rejects.
 */
export function useInventoryRefresh(): () => Promise<number | undefined> {
  const api = useInventoryAPI(Logger().extend('inventoryScreen'))
  const query = useInventorySelectors().searchQuery()
  const retrySearchKey = useRetrySearchKey()
  const hasSaleDetection = useIsFlagEnabled('SALE_DETECTION_MOBILE')
  const refreshDetectedSales = useSaleDetectionRefresh()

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
      hasSaleDetection && refreshDetectedSales(),
    ])
    return total
  }, [api, query, retrySearchKey, hasSaleDetection, refreshDetectedSales])
}
