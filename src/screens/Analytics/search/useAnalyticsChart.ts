import { useDeferredValue } from 'react'
import { useLookup } from '#/core/hooks/useLookup'
import { useESClient } from '#/core/http/HTTPClientContext'
import { useRetrySearchKey } from '#/core/search/useRetrySearchKey'
import { useUserSelectors } from '#/core/session/userContexts'
import { useAnalyticsState } from '../store/analyticsStore'
import { type AnalyticsFilters, useAnalyticsFilters } from '../store/useAnalyticsFilters'
import { AnalyticsAPI } from './AnalyticsAPI'

export type AnalyticsChart<Data> = { reload(): void } & (
  | { status: 'idle' | 'error'; chartData?: undefined }
  | { status: 'loaded'; chartData: Data }
)

/** Nothing until the seller's search key has come. */
function useAnalyticsAPI() {
  const client = useESClient()
  return client && AnalyticsAPI(client)
}

/** The figures for the filters as they are now, never those of earlier ones. It waits for the search key. */
export function useAnalyticsChart<Data>(
  load: (api: AnalyticsAPI, filters: AnalyticsFilters) => Promise<Data>,
): AnalyticsChart<Data> {
  const api = useAnalyticsAPI()
  const keyStatus = useUserSelectors().userAuthKeys().status
  const retrySearchKey = useRetrySearchKey()
  const filters = useAnalyticsFilters()
  const { lastUpdate } = useAnalyticsState()
  const {
    answer,
    isLoading,
    retry: reload,
  } = useLookup(api && (() => load(api, filters)), [filters, lastUpdate])
  // Answers tend to come together. Drawn in the background, their charts do not hold up a finger.
  const drawn = useDeferredValue(answer)

  if (!api) return { status: keyStatus === 'error' ? 'error' : 'idle', reload: retrySearchKey }
  if (isLoading || drawn !== answer) return { status: 'idle', reload }
  return answer ? { status: 'loaded', chartData: answer, reload } : { status: 'error', reload }
}
