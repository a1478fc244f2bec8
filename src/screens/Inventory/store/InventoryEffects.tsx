/*
 * Keeps the inventory store in step with the server, the storage, the feature flag and the labels,
 * through effects that render nothing. Changes of state yield new query records, which start the
 * queries whose answers go back into the store. It has to be mounted inside the inventory
 * provider.
 */
import { useEffect } from 'react'
import { Logger } from '#/core/context/Logger'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import { useLabelsState } from '#/item/labels/labelsContexts'
import { useInventoryActions, useInventoryState } from './inventoryContexts'
import { filterQuery, searchQuery } from './inventoryStateSelectors'
import { useInventoryAPI } from './useInventoryAPI'

function useInventoryQueries() {
  const api = useInventoryAPI(Logger().extend('InventoryEffects'))
  const state = useInventoryState()
  const filters = filterQuery(state)
  const query = searchQuery(state)

  useEffect(() => {
    if (api.isLoaded) api.queryInventoryMetrics()
  }, [api])

  // Turning the page or changing the sort leaves `filters` the same record, so only the search
  // below runs again and not this count.
  useEffect(() => {
    if (api.isLoaded) api.queryStatusMetrics({ query: filters })
  }, [api, filters])

  useEffect(() => {
    if (api.isLoaded) api.querySearchResults({ query })
  }, [api, query])
}

function useListViewSaved() {
  const { listView } = useInventoryState()
  useEffect(() => getDefaultStorage().set(DEFAULT_STORAGE_KEYS.INVENTORY_LIST_VIEW, listView), [listView])
}

function useMultiQuantityFlag() {
  const { setFlags } = useInventoryActions()
  const mqEnable = useIsFlagEnabled('MULTI_QUANTITY_ITEMS')
  useEffect(() => {
    setFlags({ mqEnable })
  }, [setFlags, mqEnable])
}

/** A deleted label would go on filtering without being shown, and no item has it. */
function useFilterWithoutDeletedLabels() {
  const { status, labels } = useLabelsState()
  const chosen = useInventoryState().searchFilters.labels
  const { setLabels } = useInventoryActions()

  // Until the labels have loaded, a chosen one may merely look deleted, so nothing is dropped
  // before then. Setting only a shorter list keeps the effect from triggering itself and from
  // needlessly returning to the first page.
  useEffect(() => {
    const kept = chosen.filter((id) => id in labels)
    if (status === 'loaded' && kept.length < chosen.length) setLabels({ labels: kept })
  }, [status, labels, chosen, setLabels])
}

export function InventoryEffects() {
  useInventoryQueries()
  useListViewSaved()
  useMultiQuantityFlag()
  useFilterWithoutDeletedLabels()
  return null
}
