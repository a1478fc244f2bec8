/*
 * Turns a raw search answer into what the inventory shows. One reader takes the totals and the
 * bucket counts, the other takes the hits, and neither needs the other's result. Documents are
 * marked with their highlights first and compared with the shown ones afterwards.
 */
import { isEqual } from 'es-toolkit/predicate'
import { isString } from '#/core/text/isString'
import type { InventorySearchDocument } from '#/model/search/InventorySearchDocument'
import type { Buckets, SearchHit } from '#/model/search/queryLanguage'
import { listOrEmpty, recordOrEmpty } from '#/model/storedValues'
import type { InventoryAnswer } from '../search/buildInventoryItemsQuery'
import { getPaginationTotal } from '../search/searchWindow'

/** The number of items under each key. Keys without items are absent. */
export type Counts = Partial<Record<string, number>>

export interface InventoryMetrics {
  total: number
  pages: number
  marketplaces: Counts
  status: Counts
  labels: Counts
}

const countsOf = (aggregation: Buckets | undefined): Counts =>
  Object.fromEntries(listOrEmpty(aggregation?.buckets).map(({ key, doc_count }) => [key, doc_count]))

export function calculateMetrics(
  { hits, aggregations }: InventoryAnswer,
  pageSize: number,
): InventoryMetrics {
  // The total is passed on as it came, while the pages are counted from what getPaginationTotal
  // makes of it. If that is 41 and a page holds 20, 41 / 20 = 2.05 is rounded up to 3 pages.
  return {
    total: hits.total.value,
    pages: Math.ceil(getPaginationTotal(hits.total.value) / pageSize),
    marketplaces: countsOf(aggregations?.listed_on),
    status: countsOf(aggregations?.status),
    labels: countsOf(aggregations?.labels),
  }
}

/**
 * Several fragments are joined with a space. Without any, the join gives an empty string and the
 * stored value is used.
 */
function elasticHitWithHighlight({ _source, highlight }: SearchHit<InventorySearchDocument>) {
  const item = recordOrEmpty(_source.item)
  const marked = (field: 'title' | 'sku') =>
    listOrEmpty(highlight?.[`item.${field}`]).join(' ') || item[field]
  return { ..._source, item: { ...item, title: marked('title'), sku: marked('sku') } }
}

/** A document that is among the `shown` ones and has not changed keeps its identity, so its card is not drawn again. */
export function readDocuments(
  { hits }: InventoryAnswer,
  shown: InventorySearchDocument[],
): InventorySearchDocument[] {
  // Hits without a text ID are dropped first, because the last step matches by it.
  return listOrEmpty(hits.hits)
    .filter((hit) => isString(hit?._source?.item_id))
    .map(elasticHitWithHighlight)
    .map((found) => shown.find((old) => old.item_id === found.item_id && isEqual(old, found)) ?? found)
}
