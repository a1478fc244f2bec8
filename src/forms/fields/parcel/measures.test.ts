/*
 * Checks the carry at its edges: exactly one full unit, an empty or unreadable part counted as 0,
 * a null record, and the larger unit outside the US.
 */
import { incrementPounds } from './measures'

test.each([
  ['US', { pounds: '2', ounces: '16' }, { pounds: '3', ounces: '0' }],
  ['US', { pounds: '', ounces: '35' }, { pounds: '2', ounces: '3' }],
  ['US', { pounds: '1', ounces: '15' }, undefined],
  ['US', { ounces: 'many' }, undefined],
  ['US', null, undefined],
  ['UK', { pounds: '0', ounces: '999' }, undefined],
])('in the %s, %j is carried over to %j', (countryCode, weight, carried) => {
  expect(incrementPounds(weight, countryCode)).toEqual(carried)
})
