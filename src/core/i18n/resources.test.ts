/*
 * Checks the fallback to US English and that i18next resolves the references between entries of
 * the real resources.
 */
import { createInstance } from 'i18next'
import { getUserCurrency } from './getUserCurrency'
import { resources } from './resources'

test("money is in the currency of the seller's country, and in dollars without one", () => {
  // 'FR' has no entry among the countries, so it ends at 'en-US' and its dollar sign, as
  // `undefined` does.
  expect(['UK', 'IT', 'FR', undefined].map(getUserCurrency)).toEqual(['£', '€', '$', '$'])
})

test.each([
  ['en-GB', 'marketplaceForm:ebay.zipCodeFieldPlaceholder', 'Enter Post Code'],
  ['en-GB', 'marketplaceForm:etsy.shippingProfile', 'Delivery Profile'],
  ['it', 'common:primaryColorLabel', 'Colore Primario'],
])('in %s, %s reads %p', async (lng, key, text) => {
  const translate = await createInstance().init({ lng, resources, defaultNS: 'common' })
  expect(translate(key)).toBe(text)
})
