import { defaultMQLabel } from '#/item/labels/defaultMQLabel'
import type { Buckets, SearchAnswer, SearchBody } from '#/model/search/queryLanguage'
import type { AdvancedFilter, ItemsFilter } from './InventorySearchQuery'

/** Sends one body to the inventory index. */
export type Search = <Answer>(body: SearchBody) => Promise<Answer>

type DuplicatesAnswer = SearchAnswer<never, { duplicate_titles: Buckets<{ ids_buckets: Buckets }> }>

// Reading the value of a missing title would fail the whole request.
const BARE_TITLE = String.raw`doc['item.title.keyword'].size() == 0 ? null : /(\.|-|\/|'| )/.matcher(doc['item.title.keyword'].value).replaceAll('')`

const DUPLICATE_TITLES: SearchBody = {
  size: 0,
  query: {
    bool: {
      must: { match: { doc_status: 'active' } },
      must_not: { match: { 'item.labels': defaultMQLabel.id } },
    },
  },
  aggs: {
    duplicate_titles: {
      terms: { script: { source: BARE_TITLE, lang: 'painless' }, size: 120, min_doc_count: 2 },
      aggs: { ids_buckets: { terms: { field: 'item_id', size: 1000, execution_hint: 'map' } } },
    },
  },
}

/** An empty list would be no filter at all, and find everything. */
const NO_ITEMS = ['not_found_ids']

async function duplicatesPreprocessor(search: Search): Promise<ItemsFilter> {
  const { aggregations } = await search<DuplicatesAnswer>(DUPLICATE_TITLES)
  const itemIDs = (aggregations?.duplicate_titles?.buckets ?? [])
    .filter((title) => title.doc_count > 1)
    .flatMap((title) => title.ids_buckets.buckets.map(({ key }) => key))
  return {
    type: 'items-filter',
    name: 'item_ids',
    value: { itemIDs: itemIDs.length > 0 ? itemIDs : NO_ITEMS },
  }
}

/** Puts the items whose titles repeat in the place of the duplicates filter. */
export const preprocessAdvancedFilters = (search: Search, filters: AdvancedFilter[] = []) =>
  Promise.all(
    filters.map(async (filter) => (filter.name === 'duplicates' ? duplicatesPreprocessor(search) : filter)),
  )
