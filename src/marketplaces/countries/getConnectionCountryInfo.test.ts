import type { Firestore } from 'firebase/firestore'
import { getConnectionCountryInfo } from './getConnectionCountryInfo'

jest.mock('firebase/firestore', () => ({
  doc: (documents: Record<string, object>, path: string) => documents[path],
  getDoc: async (stored?: object) => ({ data: () => stored }),
}))

function countryOfUKSeller(marketplaceId: string, connection?: object) {
  const documents = {
    'users/u1': { countryCode: 'UK' },
    [`users/u1/connections/${marketplaceId}`]: connection,
  }
  const getFirestore = () => documents as unknown as Firestore
  return getConnectionCountryInfo({ getFirestore, userId: 'u1' }, { marketplaceId })
}

it.each([
  ['depop', { countryCode: 'gb' }, { countryCode: 'UK', currencyCode: 'GBP' }],
  ['depop', undefined, { countryCode: 'US', currencyCode: 'USD' }],
  ['ebay', { user: { Site: 'US' } }, { countryCode: 'UK', siteId: '3', weightUnitMajor: 'kg' }],
  ['whatnot', { countryCode: 'CA', currencyCode: 'EUR' }, { countryCode: 'US', currencyCode: 'EUR' }],
  ['whatnot', {}, { countryCode: 'UK', currencyCode: 'GBP' }],
  ['poshmark', undefined, { countryCode: 'US' }],
  ['vinted', undefined, { countryCode: 'UK' }],
  ['general', undefined, { marketplaceId: 'tralix', countryCode: 'US' }],
])('%s with the connection %j gives %j', async (marketplaceId, connection, info) => {
  expect(await countryOfUKSeller(marketplaceId, connection)).toMatchObject({ marketplaceId, ...info })
})

it('refuses a country that the app does not serve', async () => {
  await expect(countryOfUKSeller('depop', { countryCode: 'fr' })).rejects.toThrow(
    'please check your marketplace connection.',
  )
})
