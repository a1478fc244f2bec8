/*
 * Checks the order of search results, the stripping of an item into a template, and the filling of
 * a new item's form from one. The data is built by hand and the functions are called directly,
 * with no store or web request.
 */
import type { StoredItem } from '#/model/item/Item'
import { bindItemSelectors } from '../store/itemSelectors'
import { getInitialState as noItemOpen } from '../store/itemState'
import { fillFromTemplate } from './fillFromTemplate'
import { resetTralixItem } from './resetTralixItem'
import { templatesSelectors } from './templatesSelectors'
import { getInitialState } from './templatesState'

// 'Boots' has the word in its description alone, whose grade is capped at 0.5, so it ends behind
// the matching names. An empty search grades all alike and leaves the order of the alphabet.
it.each([
  ['', ['Boots', 'Dark red socks', 'Dress shoes', 'Red dress', 'Sundress']],
  ['dress', ['Dress shoes', 'Red dress', 'Sundress', 'Dark red socks', 'Boots']],
  ['zebra', []],
])('the search "%s" lists %j', (search, names) => {
  const data = [
    { name: 'Sundress' },
    { name: 'Red dress' },
    { name: 'Boots', description: 'Dress' },
    { name: 'Dress shoes' },
    { name: 'Dark red socks' },
  ].map((template) => ({ ...template, id: template.name, item: {} }))
  const found = templatesSelectors({ ...getInitialState(), data }).templates(search)
  expect(found.map(({ name }) => name)).toEqual(names)
})

it("a template holds nothing of its item's own life", () => {
  const item: StoredItem = {
    itemID: 'own',
    externalListings: { 'in-person': { listedID: 'own' } },
    listings: {
      ebay: { listedID: 'own', listingURL: 'own', status: { sold: true }, overrides: { title: 'Boots' } },
      vestiaire: {
        marketplaceSpecifics: { ...blank().listings.vestiaire.marketplaceSpecifics, draftId: 'own' },
      },
    },
  }
  const template = resetTralixItem(item)

  expect(JSON.stringify(template)).not.toContain('"own"')
  expect(template.listings?.ebay).toMatchObject({
    status: { notListed: true },
    overrides: { title: 'Boots' },
  })
  // The draft is deleted from the JSON copy, so the source item keeps its own.
  expect(item.listings?.vestiaire?.marketplaceSpecifics?.draftId).toBe('own')
})

it("a new item keeps its own values where the template has none, or a sold-out item's quantity", () => {
  const before = blank()
  before.generalDetails = { ...before.generalDetails, zipCode: '97205', quantity: '1' }
  // The empty zipCode leaves '97205' and the quantity '0' leaves '1', but the cost '0' is a
  // non-empty string and is taken over.
  const template = { generalDetails: { title: 'Boots', zipCode: '', quantity: '0', cost: '0' } }

  expect(fillFromTemplate(before, template)).toEqual({
    ...before,
    generalDetails: { ...before.generalDetails, title: 'Boots', cost: '0' },
  })
})

function blank() {
  // The form data is cached and shared between calls. The spread makes a new outer object, so a
  // test can assign generalDetails without changing the cached one.
  return { ...bindItemSelectors(noItemOpen()).formData() }
}
