/*
 * Checks place search by text and by coordinates.
 */
import { getLocations, getReversedLocation } from '#/core/places/getLocations'

const AUSTIN = 'Austin, Texas, United States'

test.each([
  ['aus', { id: AUSTIN, address: AUSTIN, latitude: 30.271129, longitude: -97.743699, zipCode: '' }],
  ['90210', { countryCode: 'US', zipCode: '90210' }],
  ['E1 6AN', { countryCode: 'GB', zipCode: '' }],
  ['United Kingdom', { id: 'United Kingdom', countryCode: '' }],
  ['../Austin/?#🏠', { id: AUSTIN }],
])('"%s" finds its place first', async (query, place) => {
  // Only the first result counts, and only the fields named in its row are compared.
  expect((await getLocations({ query }))[0]).toMatchObject(place)
})

test('no more than five places are asked for', async () => {
  // The limit of 20 lies above the maximum, so five results show that the maximum wins over the
  // caller's number.
  expect(await getLocations({ query: 'united', limit: 20 })).toHaveLength(5)
})

test('a point gives the one place that lies there', async () => {
  expect(await getReversedLocation({ latitude: 30.3, longitude: -97.7 })).toMatchObject([{ id: AUSTIN }])
})
