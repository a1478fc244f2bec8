/*
 * Answers searches over two views of a seller's items, each under its own index name and with a
 * single and a multi search route. The body is read as text and run on the snapshot of the index
 * that belongs to the requesting seller.
 */
import { elasticIndexPrefix } from '#/core/settings/buildSettings'
import { ItemIndexes } from '../search/ItemIndexes'
import { multiSearch } from '../search/multiSearch'
import { parseJSON } from '../search/readRequest'
import { search } from '../search/search'
import { toAnalyticsDocuments } from '../search/toAnalyticsDocuments'
import { toSearchDocument } from '../search/toSearchDocument'
import type { EndpointGroup } from './WebApi'

export const searchEndpoints: EndpointGroup = (api, backend) => {
  // The callbacks return lists, so that one item can give several documents; for the inventory it
  // gives just one.
  const byName = {
    inventory_alias: new ItemIndexes(backend, (id, item) => [toSearchDocument(id, item)]),
    analytics: new ItemIndexes(backend, (_, item) => toAnalyticsDocuments(item)),
  }

  for (const [name, indexes] of Object.entries(byName)) {
    const path = `/api/elasticsearch/${elasticIndexPrefix}_${name}`
    api.post(`${path}/_search`, async (c) =>
      c.json(search(parseJSON(await c.req.text()), indexes.of(c.var.seller).snapshot)),
    )
    api.post(`${path}/_msearch`, async (c) =>
      c.json(multiSearch(await c.req.text(), indexes.of(c.var.seller).snapshot)),
    )
  }
}
