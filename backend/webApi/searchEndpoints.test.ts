/*
 * Checks the search routes from outside: items are written straight into the backend's documents,
 * then searched over HTTP with the seller's search key. The tests cover whose items a key finds,
 * which request bodies are refused, how far a SKU may be mistyped, and how several searches in one
 * request are answered. All tests share one backend, so each makes sellers of its own.
 */
import type { Seller } from '../Seller'
import { temporaryBackend } from '../temporaryBackend.testing'
import { getSearchKey } from './searchKeys'
import { webApiServer } from './webApiServer'

const { backend, newSeller } = temporaryBackend()
const api = webApiServer(backend)

const itemPath = ({ uid }: Seller, id: string) => `users/${uid}/items/${id}`

const post = (headers: Record<string, string>, body: unknown) =>
  api.request('/api/elasticsearch/prod_inventory_alias/_search', {
    method: 'POST',
    headers,
    body: JSON.stringify(body),
  })

const search = (seller: Seller, body: unknown = {}) =>
  post({ Authorization: `ApiKey ${getSearchKey(backend, seller)}` }, body)

async function titles(seller: Seller, body?: unknown): Promise<string[]> {
  const { hits } = await (await search(seller, body)).json()
  return hits.hits.map((hit: { _source: { item: { title: string } } }) => hit._source.item.title)
}

test("a key finds its own seller's items, from before the first search and after, and nothing else opens the index", async () => {
  const [ann, bob] = [newSeller('eu'), newSeller('eu')]
  const { eu } = backend.documents
  // Both sellers use the item ID "a", so the search has to tell items apart by seller as well.
  eu.set(itemPath(ann, 'a'), { generalDetails: { title: 'Coat' } })
  eu.set(itemPath(ann, 'b'), { generalDetails: { title: 'Hat' } })
  expect([await titles(ann), await titles(bob)]).toEqual([['Coat', 'Hat'], []])

  // These changes come after the first search, so they have to reach what that search has already
  // read.
  eu.update(itemPath(ann, 'a'), { 'generalDetails.title': 'Raincoat' })
  eu.delete(itemPath(ann, 'b'))
  // Null, a number and a string stand where listings and labels belong, and the item must still be
  // found.
  eu.set(itemPath(bob, 'a'), {
    generalDetails: { title: 'Boots' },
    listings: { ebay: null, etsy: 4 },
    labels: 'x',
  })
  expect([await titles(ann), await titles(bob)]).toEqual([['Raincoat'], ['Boots']])

  // The headers that open the other routes do not work here; only a search key does.
  expect((await post(ann.headers, {})).status).toBe(401)
  expect((await post({ Authorization: 'ApiKey guessed' }, {})).status).toBe(401)
})

// Each body holds something that must be refused rather than ignored, such as an unknown operator,
// a script or a nested median. A start of 9990 with a size of 30 would reach 10,020, past the
// 10,000 that Elasticsearch allows by default.
test.each<unknown>([
  { query: { bool: { should: [{ wildcard: { 'item.title': '*' } }] } } },
  { query: { bool: { filter: [] } } },
  { query: { match: { 'item.title': { query: 'a', operator: 'or' } } } },
  { query: { range: { 'item.date_created': { gt: 0 } } } },
  { query: { range: { 'item.date_created': { gte: 'yesterday' } } } },
  { query: { term: { a: 1, b: 2 } } },
  { sort: [{ _script: { type: 'number', order: 'asc', script: { lang: 'painless', source: '1' } } }] },
  { aggs: { outer: { terms: { field: 'a' }, aggs: { inner: { median: {} } } } } },
  { aggs: { total: { sum: { field: 'a', script: {} } } } },
  { aggs: { weeks: { date_histogram: { field: 'a', fixed_interval: '7d' } } } },
  { post_filter: {} },
  { from: 9990, size: 30 },
  null,
])('%j is refused', async (body) => {
  expect((await search(newSeller(), body)).status).toBe(400)
})

// "0413" has one wrong digit, "0421" two neighbours swapped, which counts as one slip, and "jt" a
// missing letter. "0533" differs in three digits, and as the operator is "and", the matching "jkt"
// does not save it. "--" holds no word to look for.
test.each([
  ['jkt 0412', '<em>JKT</em>-<em>0412</em>'],
  ['jkt 0413', '<em>JKT</em>-<em>0412</em>'],
  ['0421', 'JKT-<em>0412</em>'],
  ['jt', '<em>JKT</em>-0412'],
  ['jkt 0533', undefined],
  ['--', undefined],
])('a SKU forgives one slip in each word: "%s" marks %s', async (query, marked) => {
  const seller = newSeller()
  backend.documents.us.set(itemPath(seller, 'a'), { generalDetails: { sku: 'JKT-0412' } })

  const response = await search(seller, {
    query: { match: { 'item.sku': { query, fuzziness: 1, operator: 'and' } } },
    highlight: { fields: { 'item.sku': {} } },
  })

  // Without a hit the optional chaining gives undefined, which is what the last two cases expect.
  expect((await response.json()).hits.hits[0]?.highlight['item.sku'][0]).toBe(marked)
})

describe('several searches in one request', () => {
  const multiSearch = (seller: Seller, body: string) =>
    api.request('/api/elasticsearch/prod_analytics/_msearch', {
      method: 'POST',
      headers: { Authorization: `ApiKey ${getSearchKey(backend, seller)}` },
      body,
    })

  test("sum up the key's seller alone, and one that is refused leaves the others answered", async () => {
    const [ann, bob] = [newSeller('eu'), newSeller('eu')]
    backend.documents.eu.set(itemPath(ann, 'a'), { saleRecord: { price_sold: 30 } })
    backend.documents.eu.set(itemPath(bob, 'a'), { saleRecord: { price_sold: 500 } })
    // Each search takes two lines, a header and a body. The median is refused and the sum is not,
    // so the answers also show that they keep the order of the searches.
    const lines = ['median', 'sum'].map(
      (kind) => `{}\n{"aggs":{"TOTAL":{"${kind}":{"field":"sale.price_sold"}}}}\n`,
    )

    // Bob's sale of 500 would make the sum 530 if it were counted.
    expect((await (await multiSearch(ann, lines.join(''))).json()).responses).toMatchObject([
      { status: 400, error: {} },
      { status: 200, aggregations: { TOTAL: { value: 30 } } },
    ])
  })

  // The cases lack the final newline, lack a body, break the JSON and name an index in the header.
  // Unlike a refused search among others, these fail the whole request.
  test.each(['{}\n{}', '{}\n', '{}\n{\n', '{"index":"other"}\n{}\n'])('%j is refused', async (body) => {
    expect((await multiSearch(newSeller(), body)).status).toBe(400)
  })
})
