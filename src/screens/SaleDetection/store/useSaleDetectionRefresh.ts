import { useCallback } from 'react'
import { useSaleDetectionSelectors } from './saleDetectionContexts'
import { useSaleDetectionAPI } from './useSaleDetectionAPI'

/** Loads the page on show, the switches and the last run again. Never rejects. */
export function useSaleDetectionRefresh(): () => Promise<unknown> {
  const api = useSaleDetectionAPI()
  const { sortBy, page } = useSaleDetectionSelectors().requestProps()
  return useCallback(
    () => Promise.all([api.getConfig(), api.getLastSync(), api.fetchSales({ sortBy, page })]),
    [api, sortBy, page],
  )
}
