import { boolean, object, string } from 'yup'
import { findBrand, searchBrands } from '../../catalogue/brands'
import { catalogueOf } from '../../catalogue/categories'
import type { EndpointGroup } from '../WebApi'

const brandQuery = object({ search: string().default(''), matchValue: boolean() })

export const brandEndpoints: EndpointGroup = (api) => {
  api.get('/api/rest/v1/brand/:catalogue', (c) => {
    const brandValue = catalogueOf(c.req.param('catalogue'))?.brandValue
    const { search, matchValue } = brandQuery.validateSync(c.var.query)
    if (!brandValue) return c.json([])
    return c.json(
      matchValue ? [findBrand(brandValue, search) ?? []].flat() : searchBrands(brandValue, search),
    )
  })
}
