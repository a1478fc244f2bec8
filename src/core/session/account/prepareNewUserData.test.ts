/*
 * Checks a profile made from names alone and one with campaign data.
 */
import { prepareNewUserData } from './prepareNewUserData'

const names = { firstName: 'Ada', lastName: 'Byron' }

test('what is not given is left out, since a document may hold no undefined', () => {
  // toStrictEqual fails on a key that is present with the value undefined, which toEqual would let
  // pass.
  expect(prepareNewUserData(names, {}, {}, new Date(5))).toStrictEqual({ ...names, createdAt: 5 })
})

test('campaign values are decoded, and "via" goes before the affiliate', () => {
  const parameters = { utm_source: 'spring%20sale', via: 'maya', other: 'x' }
  const { campaign } = prepareNewUserData(names, parameters, { affiliate: { id: 'a1' } })
  expect(campaign).toEqual({ utm_source: 'spring sale', via_rewardful: 'maya' })
})
