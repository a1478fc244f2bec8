import { mapValues } from 'es-toolkit'
import { mixed, object, string } from 'yup'
import { kindOf } from '../../catalogue/categories'
import { isCatalogue } from '../../catalogue/Market'
import { mapSize } from '../../catalogue/mapSize'
import { sizesOf, systemsIn } from '../../catalogue/sizes'
import type { EndpointGroup } from '../WebApi'
import { sellerCountry } from './sellerCountry'

const sizeQuery = object({
  marketplace: string().oneOf(['ebay']).required(),
  categoryId: string().required(),
})

const mapperQuery = object({
  size: object({
    option: object({ value: string().required() }),
    scale: mixed<{ value?: string }>().nullable(),
  }),
  to: object({ marketplace: string().required(), categoryId: string() }),
  categorySpecifics: object(),
})

const toOption = (value: string) => ({ label: value, value })

export const sizeEndpoints: EndpointGroup = (api) => {
  api.post('/api/rest/v1/size/query', async (c) => {
    const query = await sizeQuery.validate(await c.req.json())
    const country = sellerCountry(c.var)
    const chart = kindOf({ catalogue: query.marketplace, country }, query.categoryId)?.sizes
    const values = chart ? sizesOf(chart, systemsIn(country, chart)) : []
    return c.json({ ...query, values: values.map(toOption), scales: chart?.types?.map(toOption) })
  })

  api.post('/api/rest/v1/size/mapper', async (c) => {
    const { size, to, categorySpecifics: offered } = await mapperQuery.validate(await c.req.json())
    if (!isCatalogue(to.marketplace) || !to.categoryId) return c.json({})

    const chosen = { size: size.option.value, type: size.scale?.value, country: sellerCountry(c.var) }
    const found = mapSize(to.marketplace, to.categoryId, chosen)
    // Mercari's sizes are not the web API's to know: it chooses among those that the app has sent.
    if (to.marketplace === 'mercari' && !Object.hasOwn(offered, found.size?.[1] ?? '')) return c.json({})
    return c.json({
      match: mapValues(found, (field) => field && { id: field[0], option: { value: field[1] } }),
    })
  })
}
