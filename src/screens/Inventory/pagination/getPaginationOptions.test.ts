/*
 * Pins down the pages offered at the start, middle and end, and when there are none.
 */
import { getPaginationOptions } from './getPaginationOptions'

test.each([
  [1, 0, ''],
  [1, 3, '1 2 3'],
  [3, 6, '1 2 3 4 ellipsis 6'],
  [4, 6, '2 3 4 5 6'],
  [5, 10, '3 4 5 6 ellipsis 10'],
  [10, 10, '6 7 8 9 10'],
])('page %i of %i offers "%s"', (current, total, options) => {
  expect(getPaginationOptions(current, total).join(' ')).toBe(options)
})
