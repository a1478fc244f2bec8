/*
 * Checks what the category guard accepts: optional and unknown fields may be present, but a
 * missing name, a JSON text, an empty record and null are refused.
 */
import { isTralixCategory } from './category'

const tops = { id: '2', path: ['1', '2'], displayName: 'Tops', displayPath: ['Women', 'Tops'] }

test.each([
  [tops, true],
  [{ ...tops, isLeaf: true, extras: { sizes: 4 }, label: 'Tops' }, true],
  [{ ...tops, displayName: undefined }, false],
  [{ ...tops, path: ['1', ''] }, false],
  [JSON.stringify(tops), false],
  [{}, false],
  [null, false],
  [undefined, false],
])('%j is a category: %s', (value, expected) => {
  expect(isTralixCategory(value)).toBe(expected)
})
