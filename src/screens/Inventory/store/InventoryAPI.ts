import type { AxiosInstance } from 'axios'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { retryWithBackOff } from '#/core/http/retryWithBackOff'
import type { AppLogger } from '#/core/logging/createLogger'
import { executeSearch } from '#/core/search/executeSearch'
import { elasticInventoryIndexName } from '#/core/search/searchIndexes'
import { buildInventoryItemsQuery, type InventoryAnswer } from '../search/buildInventoryItemsQuery'
import { type InventorySearchQuery, isUnfiltered } from '../search/InventorySearchQuery'
import { preprocessAdvancedFilters, type Search } from '../search/preprocessAdvancedFilters'
import { makeSafeFromPropertyInTheQuery, trackTotalHits } from '../search/searchWindow'
import type { QueryKind } from './InventoryState'
import type { InventoryActions } from './inventorySlice'
import { type CopyItem, itemCopyFlow } from './itemCopyFlow'

interface Dependencies {
  /** Absent until the seller's search key has loaded. */
  elastic: AxiosInstance | undefined
  logger: AppLogger
  inventoryActions: InventoryActions
  copyItem: CopyItem
}

const RETRIES = 3

const OVERRIDES: Record<QueryKind, InventorySearchQuery> = {
  search: {},
  metrics: { size: 0 },
  status: { size: 0, itemStatus: undefined },
}

// Several services feed the one store, so they share the count.
let lastRequestID = 0

async function fetchAnswer(elastic: AxiosInstance, query: InventorySearchQuery): Promise<InventoryAnswer> {
  const search: Search = (body) => executeSearch(elastic, body, elasticInventoryIndexName)
  const advancedFilters = await preprocessAdvancedFilters(search, query.advancedFilters)
  const body = trackTotalHits(
    makeSafeFromPropertyInTheQuery(buildInventoryItemsQuery({ ...query, advancedFilters })),
  )
  return retryWithBackOff(() => search(body), RETRIES)
}

/** A query resolves to its total of hits, or to nothing after a failure, which goes into the store. */
export function InventoryAPI({ elastic, logger, inventoryActions, copyItem }: Dependencies) {
  async function run(type: QueryKind, query: InventorySearchQuery = {}): Promise<number | undefined> {
    const request = { type, requestID: ++lastRequestID }
    try {
      if (!elastic) throw new TralixError(errorMessagesDict.unhandled, { allowRetry: true })
      inventoryActions.onSearchInit(request)
      const data = await fetchAnswer(elastic, { ...query, ...OVERRIDES[type] })
      // Read first: an answer of another shape must fail here and not in the store.
      const total = data.hits.total.value
      inventoryActions.onSearchSuccess({ ...request, data, isFistQuery: isUnfiltered(query) })
      return total
    } catch (thrown) {
      const error = handleException(thrown, undefined, logger.extend('InventoryQuery'))
      inventoryActions.onSearchError({ ...request, error })
    }
  }

  /** Without a query it shows the newest items whatever the filters say: pass the store's `searchQuery`. */
  const querySearchResults = (options?: { query: InventorySearchQuery }) => run('search', options?.query)

  return {
    isLoaded: Boolean(elastic),
    queryInventoryMetrics: () => run('metrics'),
    queryStatusMetrics: ({ query }: { query: InventorySearchQuery }) => run('status', query),
    querySearchResults,
    ...itemCopyFlow({ logger, inventoryActions, copyItem, querySearchResults }),
  }
}
