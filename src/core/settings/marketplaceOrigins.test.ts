/*
 * Checks that the origins setting is merged over the local defaults, and that a faulty entry
 * throws an error naming the setting.
 */
import { localSiteOrigin } from './localAddress'
import { readMarketplaceOrigins } from './marketplaceOrigins'

test('the setting overrides the sites that it names and no others', () => {
  expect(readMarketplaceOrigins('{"depop": "https://www.depop.example"}')).toMatchObject({
    depop: 'https://www.depop.example',
    'depop-api': localSiteOrigin('depop-api'),
  })
})

// In order: a misspelt site, plain http, a host that merely begins with "localhost", and a
// trailing slash.
test.each([
  { dpeop: 'https://depop.example' },
  { depop: 'http://depop.example' },
  { depop: 'http://localhost.evil.example' },
  { depop: 'https://depop.example/' },
])('%j is refused', (setting) => {
  expect(() => readMarketplaceOrigins(JSON.stringify(setting))).toThrow('EXPO_PUBLIC_MARKETPLACE_ORIGINS')
})
