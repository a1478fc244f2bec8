/*
 * Checks that 0 and false count as values, while null, NaN and empty text or lists are tried
 * against the default descent.
 */
import { flattenKeys } from './flattenKeys'

test('gives the paths of the leaves that hold a value', () => {
  const values = { a: 0, b: { c: '', d: null }, e: [], f: Number.NaN, tags: ['x'], h: false }

  expect(flattenKeys(values)).toEqual(['a', 'b.c', 'tags.0', 'h'])
  expect(flattenKeys({ tags: ['x'] }, () => false)).toEqual(['tags'])
})
