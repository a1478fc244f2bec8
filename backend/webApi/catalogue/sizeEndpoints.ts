/*
 * Answers which sizes a category offers and which marketplace size corresponds to a given one.
 * Both endpoints go from the category to its kind's size chart, and the seller's country decides
 * which tree and which size systems apply.
 */
import { mapValues } from 'es-toolkit'
import { mixed, object, string } from 'yup'
import { treeIn } from '../../catalogue/Catalogue'
import { catalogueOf, treeOf } from '../../catalogue/categories'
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
    const chart = treeOf(query.marketplace, country)?.kindOf(query.categoryId)?.sizes
    // A category without a chart has an empty list of sizes, and scales is then missing from the
    // JSON.
    const values = chart ? sizesOf(chart, systemsIn(country, chart)) : []
    return c.json({ ...query, values: values.map(toOption), scales: chart?.types?.map(toOption) })
  })

  api.post('/api/rest/v1/size/mapper', async (c) => {
    const { size, to, categorySpecifics: offered } = await mapperQuery.validate(await c.req.json())
    const catalogue = catalogueOf(to.marketplace)
    // An unknown marketplace or a missing category gives an empty object, with no match key.
    if (!catalogue || !to.categoryId) return c.json({})

    const country = sellerCountry(c.var)
    const chart = treeIn(country, catalogue).kindOf(to.categoryId)?.sizes
    const found = chart
      ? catalogue.mapSize(chart, { size: size.option.value, type: size.scale?.value, country })
      : {}
    // Such a catalogue accepts only sizes that the request itself lists in categorySpecifics,
    // where the size's text must be a key.
    if (catalogue.isToldSizes && !Object.hasOwn(offered, found.size?.[1] ?? '')) return c.json({})
    // Each pair of id and text becomes an object: ['size-M', 'M'] turns into { id: 'size-M',
    // option: { value: 'M' } }. A field without a pair stays as it is.
    return c.json({
      match: mapValues(found, (field) => field && { id: field[0], option: { value: field[1] } }),
    })
  })
}
