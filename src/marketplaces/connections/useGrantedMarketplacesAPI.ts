import { useMemo } from 'react'
import { useApiClient } from '#/core/http/HTTPClientContext'
import type { GrantedMarketplaces } from './store/connectionState'

const GRANTED_MARKETPLACES_ENDPOINT = '/api/granted_marketplaces/'

export interface Grant {
  marketplaceID: string
  operation: 'add' | 'delete'
}

export function useGrantedMarketplacesAPI() {
  const api = useApiClient()
  return useMemo(
    () => ({
      load: () => api.get<GrantedMarketplaces>(GRANTED_MARKETPLACES_ENDPOINT),
      set: (grant: Grant) => api.post(GRANTED_MARKETPLACES_ENDPOINT, grant),
    }),
    [api],
  )
}
