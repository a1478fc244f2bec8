import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { Logger } from '#/core/context/Logger'
import { useRetrySearchKey } from '#/core/search/useRetrySearchKey'
import { useUserSelectors } from '#/core/session/userContexts'
import { newestFirst } from '#/item/labels/labelLists'
import { useLabelsState, useLoadedLabels } from '#/item/labels/labelsContexts'
import type { UserLabel } from '#/model/UserLabel'
import { useInventoryState } from '#/screens/Inventory/store/inventoryContexts'
import { getLabelsMetrics } from '#/screens/Inventory/store/inventoryStateSelectors'
import { useInventoryAPI } from '#/screens/Inventory/store/useInventoryAPI'

export interface LabelEntry {
  label: UserLabel
  /** How many items carry the label. Absent when they could not be counted. */
  counter?: number
}

/** Counts the items of each label, once for a visit. */
function useCounting(): 'running' | 'done' | 'failed' {
  const { isLoaded, queryInventoryMetrics } = useInventoryAPI(Logger().extend('LabelManager'))
  const hasNoSearchKey = useUserSelectors().userAuthKeys().status === 'error'
  const [outcome, setOutcome] = useState<'done' | 'failed'>()

  // On opening, and when the labels are tried again or arrive: the network may be back.
  const retrySearchKey = useEffectEvent(useRetrySearchKey())
  const { status } = useLabelsState()
  useEffect(() => void retrySearchKey(), [status])

  useEffect(() => {
    if (isLoaded)
      void queryInventoryMetrics().then((total) => setOutcome(total === undefined ? 'failed' : 'done'))
  }, [isLoaded, queryInventoryMetrics])

  return outcome ?? (hasNoSearchKey ? 'failed' : 'running')
}

/** The labels whose names hold the search, the newest first. No `entries` until labels and counts are in. */
export function useLabelEntries(search: string): { entries?: LabelEntry[]; areCountsMissing: boolean } {
  const labels = useLoadedLabels()
  const counts = getLabelsMetrics(useInventoryState())
  const counting = useCounting()

  const entries = useMemo(() => {
    if (!labels || counting === 'running') return undefined
    const found = labels.filter(({ name }) => name.toLowerCase().includes(search.toLowerCase()))
    const uncounted = counting === 'done' ? 0 : undefined
    return newestFirst(found).map((label) => ({ label, counter: counts[label.id] ?? uncounted }))
  }, [labels, counts, counting, search])

  return { entries, areCountsMissing: counting === 'failed' }
}
