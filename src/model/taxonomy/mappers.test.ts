/*
 * Checks the mappers against the real tables, in both directions, so a changed cell can fail a
 * test here.
 */
import {
  categoriesMapper,
  categoriesReverseMapper,
  colorsMapper,
  colorsReverseMapper,
  conditionMapper,
  conditionMapperAsString,
  conditionReverseMapper,
} from './mappers'

// The last row guards against inherited properties: plain indexing would find `Object` under
// 'constructor' and its 'name', instead of nothing.
test.each([
  ['kidizen', 't_preowned', '4', '4'],
  ['kidizen', 't_preowned_excellent', '4', '4'],
  ['vinted', 't_preowned_fair', 3, '3'],
  ['whatnot', 't_newWithDefects', ['new-with-defects'], ['new-with-defects']],
  ['facebook', 't_newWithDefects', '', ''],
  ['shopify', 't_poor', '', ''],
  ['ebay', undefined, '', ''],
  ['name', 'constructor', '', ''],
])('the %s condition for %s is %j', (marketplace, condition, value, asString) => {
  expect(conditionMapper(marketplace)(condition)).toEqual(value)
  expect(conditionMapperAsString(marketplace)(condition)).toEqual(asString)
})

// Numbers and text both find a condition, but letter case counts: 'nwt' is known and 'NWT' is not.
test.each([
  ['ebay', 3000, 't_preowned'],
  ['vinted', '3', 't_preowned'],
  ['kidizen', '3', 't_preowned'],
  ['whatnot', 'mint-m-', 't_preowned_excellent'],
  ['poshmark', 'NWT', ''],
  ['shopify', 'new', ''],
])('the %s condition %j reads back as "%s"', (marketplace, value, condition) => {
  expect(conditionReverseMapper(marketplace)(value)).toBe(condition)
})

// Colours are the other way round: letter case is ignored, but a number gives nothing, although
// Vinted's '1' is black.
test.each([
  ['etsy', '1213', 't_Beige'],
  ['depop', 'BLACK', 't_Black'],
  ['vinted', 1, ''],
  ['etsy', '', ''],
])('the %s colour %j reads back as "%s"', (marketplace, value, color) => {
  expect(colorsReverseMapper(marketplace)(value)).toBe(color)
})

// Three ways to a result: a known cell, an identifier in the wrong letter case, and a cell left
// empty.
test('colours and categories without a known value give the empty text', () => {
  expect(['t_Gray', 't_gray', 't_Beige'].map(colorsMapper('depop'))).toEqual(['grey', '', ''])
  expect(['t_women__dresses__mini', 't_women__dresses__midi'].map(categoriesMapper('ebay'))).toEqual([
    '63861',
    '',
  ])
})

test('of the categories that share an identifier, the last is the way back', () => {
  expect(categoriesReverseMapper('ebay')('63861')).toBe('t_women__dresses__wedding')
})
