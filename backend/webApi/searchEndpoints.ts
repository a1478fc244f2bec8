import { elasticIndexPrefix } from '#/core/settings/buildSettings'
import { InventoryIndexes } from '../search/InventoryIndexes'
import { refusal } from '../search/readRequest'
import { search } from '../search/search'
import type { EndpointGroup } from './WebApi'

export const searchEndpoints: EndpointGroup = (api, backend) => {
  const inventories = new InventoryIndexes(backend)

  api.post(`/api/elasticsearch/${elasticIndexPrefix}_inventory_alias/_search`, async (c) => {
    const body = await c.req.json().catch(() => Promise.reject(refusal('its body is not JSON')))
    return c.json(search(body, inventories.of(c.var.seller).snapshot))
  })
}
