/*
 * Checks the suggested price and size on both sides of the bands' limits. A limit belongs to the
 * lower band: 12 oz costs 5.5 and 13 oz costs 6.5.
 */
import { suggestShipping } from './suggestShipping'

test.each([
  ['0', '0', 0, undefined],
  ['', '', 0, 'Small'],
  ['0', '8', 4.5, 'Small'],
  ['', '9', 5.5, 'Medium'],
  ['0', '12', 5.5, 'Medium'],
  ['0', '13', 6.5, 'Medium'],
  ['1', '0', 6.5, 'Medium'],
  ['1', '1', 10, 'Large'],
  ['5', '0', 10, 'Large'],
  ['5', '1', 16.5, undefined],
])('"%s" lb "%s" oz cost %d as a package of size %s', (pounds, ounces, cost, label) => {
  const { price, size } = suggestShipping({ pounds, ounces })
  expect([price, size?.label]).toEqual([cost, label])
})
