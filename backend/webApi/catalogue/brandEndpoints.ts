import { boolean, object, string } from 'yup'
import { findBrand, searchBrands } from '../../catalogue/brands'
import { isCatalogue } from '../../catalogue/Market'
import type { EndpointGroup } from '../WebApi'

const brandQuery = object({ search: string().default(''), matchValue: boolean() })

export const brandEndpoints: EndpointGroup = (api) => {
  api.get('/api/rest/v1/brand/:catalogue', (c) => {
    const catalogue = c.req.param('catalogue')
    const { search, matchValue } = brandQuery.validateSync(c.var.query)
    if (!isCatalogue(catalogue)) return c.json([])
    return c.json(matchValue ? [findBrand(catalogue, search) ?? []].flat() : searchBrands(catalogue, search))
  })
}
