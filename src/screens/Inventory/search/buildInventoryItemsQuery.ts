/*
 * Turns an `InventorySearchQuery` into the request body for the search engine. Small builders each
 * return a list of clauses, which is empty when their part of the query is not set.
 * `buildInventoryItemsQuery` joins the lists into one `must`, so a document has to satisfy them
 * all, and puts sorting, paging, counts and highlights beside it.
 */
import { MAX_LABELS_TO_SHOW_IN_INVENTORY } from '#/item/labels/labelLimits'
import { LISTABLE_MARKETPLACES } from '#/model/marketplaces/marketplaces'
import type { InventorySearchDocument } from '#/model/search/InventorySearchDocument'
import type { Buckets, Clause, SearchAnswer, SearchBody, SortEntry } from '#/model/search/queryLanguage'
import { getAdvancedFiltersQuery } from './getAdvancedFiltersQuery'
import type { InventorySearchQuery as Query } from './InventorySearchQuery'
import { dateSoldScript } from './saleFields'
import { DEFAULT_PAGE_INDEX, DEFAULT_PAGE_SIZE } from './searchWindow'
import { DEFAULT_SORT_OPTION, SORT_OPTIONS } from './sortOptions'

/**
 * Each `size` caps how many distinct values are counted, not how many documents. The keys also
 * shape `InventoryAnswer`.
 */
const AGGREGATIONS = {
  status: { terms: { field: 'item.status', size: 10 } },
  labels: { terms: { field: 'item.labels', size: MAX_LABELS_TO_SHOW_IN_INVENTORY } },
  listed_on: { terms: { field: 'item.listed_on', size: 20 } },
}

export type InventoryAnswer = SearchAnswer<
  InventorySearchDocument,
  Record<keyof typeof AGGREGATIONS, Buckets>
>

/** By default the engine would cut a long title down to the words around the match. */
const WHOLE_FIELD = { number_of_fragments: 0 }

export function buildInventoryItemsQuery(query: Query): SearchBody {
  // A `size` of 0 holds and asks for no rows, whereas a `pageSize` of 0 falls back to the default.
  const size = query.size ?? (query.pageSize || DEFAULT_PAGE_SIZE)
  const must = [
    ...inventoryItemIdQuery(query),
    ...inventoryItemStatusQuery(query),
    ...inventoryItemLabelQuery(query),
    ...inventoryListingMarketplaceQuery(query),
    ...inventoryTextQuery(query),
    ...inventoryItemActiveQuery(),
    ...inventoryListableMarketplacesQuery(query),
    ...getAdvancedFiltersQuery(query.advancedFilters),
  ]
  // `from` counts documents, not pages: index 2 at 30 per page starts at 60. Only an explicit
  // `false` leaves the counts out.
  return {
    sort: inventorySortQuery(query),
    ...(query.aggs !== false && { aggs: AGGREGATIONS }),
    size,
    from: (query.pageIndex ?? DEFAULT_PAGE_INDEX) * size,
    query: { bool: { should: [], must } },
    highlight: { fields: { 'item.sku': WHOLE_FIELD, 'item.title': WHOLE_FIELD } },
  }
}

function inventorySortQuery({ sortOptionKey = DEFAULT_SORT_OPTION }: Query): SortEntry[] {
  const { elasticQueryDataField: field, sortBy: order } = SORT_OPTIONS[sortOptionKey]
  // An option without a field is sorted by a number that the script works out for each document.
  if (!field) {
    return [{ _script: { type: 'number', script: { source: dateSoldScript(), lang: 'painless' }, order } }]
  }
  const byField = { [field]: { order } }
  // Only listed items grow stale, and "active" sorts before "draft" and "sold".
  return sortOptionKey.startsWith('date_listed') ? [{ 'item.status': { order: 'asc' } }, byField] : [byField]
}

const inventoryItemIdQuery = ({ itemID }: Query): Clause[] => (itemID ? [{ match: { item_id: itemID } }] : [])

/**
 * One `terms` clause accepts any of the statuses. Labels need a `term` each, because all of them
 * have to match.
 */
const inventoryItemStatusQuery = ({ itemStatus }: Query): Clause[] =>
  itemStatus?.length ? [{ terms: { 'item.status': itemStatus } }] : []

function inventoryItemLabelQuery({ itemLabels }: Query): Clause[] {
  if (!itemLabels?.length) return []
  return [{ bool: { must: itemLabels.map((id) => ({ term: { 'item.labels': id } })), should: [] } }]
}

function inventoryListingMarketplaceQuery({ listedOn = [], notListedOn = [] }: Query): Clause[] {
  if (listedOn.length + notListedOn.length === 0) return []
  const isListedOn = (id: string) => ({ term: { 'item.listed_on': id } })
  return [{ bool: { must: listedOn.map(isListedOn), must_not: notListedOn.map(isListedOn), should: [] } }]
}

/**
 * A document passes if at least one of the four wordings matches. The engine does not analyse the
 * value of a `prefix` clause, so its lower case has to be made here.
 */
function inventoryTextQuery({ text }: Query): Clause[] {
  if (!text) return []
  const lowerCase = text.toLowerCase()
  const fields = ['item.title', 'item.sku']
  const should: Clause[] = [
    { multi_match: { query: text, slop: 10, type: 'best_fields', fields, operator: 'and' } },
    { match: { 'item.title': { query: lowerCase, fuzziness: 0, max_expansions: 20, operator: 'and' } } },
    { match: { 'item.sku': { query: lowerCase, fuzziness: 1, max_expansions: 5, operator: 'and' } } },
    { prefix: { 'item.sku': { value: lowerCase } } },
  ]
  return [{ bool: { must: [], minimum_should_match: 1, should } }]
}

/** The document is live; this says nothing of the item's status. */
const inventoryItemActiveQuery = (): Clause[] => [{ match: { doc_status: 'active' } }]

/**
 * The status filter `['active']` gets this clause, while `['active', 'sold']` and an empty filter
 * do not.
 */
const inventoryListableMarketplacesQuery = ({ itemStatus = [] }: Query): Clause[] =>
  itemStatus.includes('active') && !itemStatus.includes('sold')
    ? [{ terms: { 'item.listed_on': LISTABLE_MARKETPLACES } }]
    : []
