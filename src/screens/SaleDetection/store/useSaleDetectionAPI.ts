/*
 * Builds the sale detection API from the bound actions and the HTTP client, and keeps the same
 * object until one of them changes.
 */
import { useMemo } from 'react'
import { useApiClient } from '#/core/http/HTTPClientContext'
import { SaleDetectionAPI } from './SaleDetectionAPI'
import { useSaleDetectionActions } from './saleDetectionContexts'

export function useSaleDetectionAPI() {
  const actions = useSaleDetectionActions()
  const client = useApiClient()
  return useMemo(() => SaleDetectionAPI({ actions, client }), [actions, client])
}
