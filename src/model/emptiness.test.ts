/*
 * Shows that content is sought one level deep: `{ size: {} }` has a key, so the record around it
 * is not empty.
 */
import { isEmptyCustom } from './emptiness'

it.each([
  [{ required: {}, optional: {} }, true],
  [{ pounds: '0', ounces: '' }, true],
  ['0', true],
  [null, true],
  ['abc', false],
  [['a'], false],
  [{ required: { size: {} } }, false],
])('judges %j empty for listing: %s', (value, expected) => expect(isEmptyCustom(value)).toBe(expected))
