/*
 * Checks which writes `overrideLink` asks for to bring a field in step with the general form. The
 * tests build plain values and read them by path, so no form has to be rendered. An empty list of
 * corrections means in step.
 */
import { get } from 'react-hook-form'
import { overrideLink } from './overrideLink'

/**
 * Gives undefined for a name without a link, which differs from the empty list of a link that is
 * in step.
 */
function corrections(name: string, values: object, mapped?: unknown) {
  return overrideLink(name, mapped)?.corrections((path) => get(values, path))
}

// The copies are absent here, so each correction carries the mapped value. For the weight, 8
// ounces are half a pound, so 1 pound 8 ounces becomes '1.5000'.
test.each([
  ['poshmark.overrides.price', { price: '12.5' }, '13'],
  ['etsy.overrides.price', { price: '12.5' }, '12.5'],
  ['ebay.overrides.quantity', { quantity: '5' }, '5'],
  ['mercari.overrides.quantity', { quantity: '5' }, '1'],
  ['shopify.marketplaceSpecifics.shipping.weight', { weight: { pounds: '1', ounces: '8' } }, '1.5000'],
  ['vinted.overrides.condition', { condition: 't_newWithTagsBox' }, expect.stringMatching(/^\d+$/)],
])('%s is reset from %j to %j', (copy, generalDetails, value) => {
  const path = `listings.${copy}`
  expect(corrections(path, { generalDetails })).toEqual([{ path, value }])
})

test.each([
  ['title', ''],
  ['tags', []],
  ['quantity', '0'],
  ['weight', { pounds: '0', ounces: '0' }],
  ['weight', null],
])('a general %s of %j is in step with absent copies', (field, value) => {
  expect(corrections(`generalDetails.${field}`, { generalDetails: { [field]: value } })).toEqual([])
})

// The pricing format counts beside the stock: without it, the table above expects a quantity of 5
// to reach eBay as '5'.
test("an eBay auction's one unit is in step with any stock", () => {
  const ebay = { overrides: { quantity: '1' }, marketplaceSpecifics: { pricingFormat: 'Chinese' } }
  const values = { generalDetails: { quantity: '5' }, listings: { ebay } }
  expect(corrections('listings.ebay.overrides.quantity', values)).toEqual([])
})

test("of all brands only Vestiaire's can be out of step, and only when it names another", () => {
  const name = 'listings.vestiaire.overrides.brand'
  const withCopy = (brand: string) => ({
    generalDetails: { brand: 'Northline' },
    listings: { vestiaire: { overrides: { brand } } },
  })

  expect(corrections(name, withCopy('Other'), '812')).toEqual([{ path: name, value: '812' }])
  // The copy differs from '812' but matches the general name once case is ignored, and either
  // match is enough.
  expect(corrections(name, withCopy('NORTHLINE'), '812')).toEqual([])
  expect(overrideLink('generalDetails.brand')).toBeUndefined()
  expect(overrideLink('listings.ebay.overrides.brand')).toBeUndefined()
})
