/*
 * Joins the chosen labels and the date range from the analytics store into the filters.
 */
import { useMemo } from 'react'
import { useLabelsState } from '#/item/labels/labelsContexts'
import { useAnalyticsState } from './analyticsStore'
import type { DetailedDateRange } from './dateOptions'

export interface AnalyticsFilters {
  labels: string[]
  detailedDateRange: DetailedDateRange
}

/** Without the chosen labels that have been deleted since: they would filter unseen. */
export function useAnalyticsFilters(): AnalyticsFilters {
  const { labels: chosen, detailedDateRange } = useAnalyticsState()
  const { status, labels: existing } = useLabelsState()
  // Until the labels have loaded, the choice passes whole, since a missing id proves nothing yet.
  // The memo keeps the same array between renders while its inputs stay the same.
  const labels = useMemo(
    () => (status === 'loaded' ? chosen.filter((id) => existing[id]) : chosen),
    [status, chosen, existing],
  )
  return { labels, detailedDateRange }
}
