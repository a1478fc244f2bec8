/*
 * Builds the templates service from the template actions, the API client and product analytics,
 * and memoizes it on those three, so renders share one service while none of them changes
 * identity. The logger is made inside the factory, so it is no dependency and cannot cause a
 * rebuild.
 */
import { useMemo } from 'react'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { Logger } from '#/core/context/Logger'
import { useApiClient } from '#/core/http/HTTPClientContext'
import { TemplatesAPI } from './TemplatesAPI'
import { useTemplatesActions } from './templatesContexts'

/** The same service for as long as the seller stays. */
export function useTemplatesAPI() {
  const actions = useTemplatesActions()
  const apiClient = useApiClient()
  const productAnalytics = useProductAnalytics()

  return useMemo(
    () => TemplatesAPI({ actions, logger: Logger().extend('useTemplatesAPI'), apiClient, productAnalytics }),
    [actions, apiClient, productAnalytics],
  )
}
