import { useMemo } from 'react'
import { useApiClient } from '#/core/http/HTTPClientContext'
import { type BrandAPI, TralixBrandAPI } from './TralixBrandAPI'

export function useBrandAPI(): BrandAPI {
  const apiClient = useApiClient()
  return useMemo(() => TralixBrandAPI({ apiClient }), [apiClient])
}
