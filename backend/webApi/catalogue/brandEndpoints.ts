/*
 * Serves a catalogue's brands to a seller and stores the brands that the seller registers. Reading
 * combines the seller's own brands with the built-in ones, whose values come from the catalogue's
 * own function. Registered brands are looked at first in both modes.
 */
import { array, boolean, object, string } from 'yup'
import type { LabelledValue } from '#/model/item/GeneralDetails'
import { findBrand, searchBrands } from '../../catalogue/brands'
import { catalogueOf } from '../../catalogue/categories'
import { rankByWords } from '../../catalogue/rankByWords'
import type { EndpointGroup } from '../WebApi'

const brandQuery = object({ search: string().default(''), matchValue: boolean() })

const registration = array(object({ name: string().required(), id: string().required() })).required()

export const brandEndpoints: EndpointGroup = (api, backend) => {
  // Kept for each seller, so that what one has tried does not show in another's catalogue.
  const registeredIn = (catalogue: string) => backend.records<LabelledValue>(`brands/${catalogue}`)

  api.get('/api/rest/v1/brand/:catalogue', (c) => {
    const catalogue = c.req.param('catalogue')
    const brandValue = catalogueOf(catalogue)?.brandValue
    const { search, matchValue } = brandQuery.validateSync(c.var.query)
    // A catalogue that is unknown or has no brand values answers with an empty list.
    if (!brandValue) return c.json([])

    const registered = registeredIn(catalogue).list(c.var.seller.uid)
    if (!matchValue) {
      const found = rankByWords(registered, search, ({ label }) => ({ name: label }))
      return c.json([...found, ...searchBrands(brandValue, search)])
    }
    // This mode wants an exact match on the label or the value, so "nike" does not find a
    // registered "Nike".
    const match = registered.find(({ label, value }) => [label, value].includes(search))
    // Flattening makes the answer a list of one brand, or an empty list when nothing matched.
    return c.json([match ?? findBrand(brandValue, search) ?? []].flat())
  })

  api.post('/api/rest/v1/brand/:catalogue', async (c) => {
    // The whole list is validated before the first brand is stored. The id is the key, so
    // registering it again replaces the name.
    for (const { name, id } of await registration.validate(await c.req.json()))
      registeredIn(c.req.param('catalogue')).set(c.var.seller.uid, { label: name, value: id }, id)
    return c.json({})
  })
}
