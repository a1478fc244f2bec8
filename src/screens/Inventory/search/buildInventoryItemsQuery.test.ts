/*
 * Compares the complete body built from one query with its expected wording, so a change to a
 * clause, a default or the order of the clauses shows up here.
 */
import { LISTABLE_MARKETPLACES } from '#/model/marketplaces/marketplaces'
import { buildInventoryItemsQuery } from './buildInventoryItemsQuery'

// The local engine would accept other wordings of the same meaning. This is the one that the real engine expects.
test("a full query is worded in the engine's language", () => {
  // Neither a page size nor `aggs` is given, so the defaults are tested too: 30 rows, starting at
  // 1 × 30 = 30, with the counts included.
  const body = buildInventoryItemsQuery({
    text: 'Bag',
    itemStatus: ['active'],
    itemLabels: ['L1'],
    listedOn: ['ebay'],
    pageIndex: 1,
    sortOptionKey: 'price_asc',
  })

  // `toEqual` compares lists in order, so the `must` entries have to stand as the builder joins
  // them. The text stays as typed in `multi_match` and is in lower case in the other three
  // wordings. The last clause is expected because the status filter has "active" without "sold".
  expect(body).toEqual({
    sort: [{ 'item.price': { order: 'asc' } }],
    aggs: {
      status: { terms: { field: 'item.status', size: 10 } },
      labels: { terms: { field: 'item.labels', size: 500 } },
      listed_on: { terms: { field: 'item.listed_on', size: 20 } },
    },
    size: 30,
    from: 30,
    query: {
      bool: {
        should: [],
        must: [
          { terms: { 'item.status': ['active'] } },
          { bool: { must: [{ term: { 'item.labels': 'L1' } }], should: [] } },
          { bool: { must: [{ term: { 'item.listed_on': 'ebay' } }], must_not: [], should: [] } },
          {
            bool: {
              must: [],
              minimum_should_match: 1,
              should: [
                {
                  multi_match: {
                    query: 'Bag',
                    slop: 10,
                    type: 'best_fields',
                    fields: ['item.title', 'item.sku'],
                    operator: 'and',
                  },
                },
                {
                  match: {
                    'item.title': { query: 'bag', fuzziness: 0, max_expansions: 20, operator: 'and' },
                  },
                },
                { match: { 'item.sku': { query: 'bag', fuzziness: 1, max_expansions: 5, operator: 'and' } } },
                { prefix: { 'item.sku': { value: 'bag' } } },
              ],
            },
          },
          { match: { doc_status: 'active' } },
          { terms: { 'item.listed_on': LISTABLE_MARKETPLACES } },
        ],
      },
    },
    highlight: {
      fields: { 'item.sku': { number_of_fragments: 0 }, 'item.title': { number_of_fragments: 0 } },
    },
  })
})
