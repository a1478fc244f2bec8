/*
 * Tests the renaming of stored periods and the rule for the policies warning.
 */
import { mappingOptionsWhenMade, whenWasItMadeOptions } from '#/model/initial/etsyOptions'
import { currentWhenMade, shouldShowPoliciesWarning } from './whenMade'

test('every period that Etsy has renamed ends at one that it offers today', () => {
  const offered = whenWasItMadeOptions.map(({ value }) => value)
  // Each old name must end in the offered list, which may hold more besides.
  expect(offered).toEqual(expect.arrayContaining(Object.keys(mappingOptionsWhenMade).map(currentWhenMade)))
  expect(['2020_2022', '2010_2019', undefined].map(currentWhenMade)).toEqual([
    '2020_2025',
    '2010_2019',
    undefined,
  ])
})

// "before_2006" counts as vintage through its wording, although 2006 is past the breakpoint of
// 2004. The kind may be a number or a text.
test.each([
  ['0', 'made_to_order', true],
  ['0', '2006_2009', true],
  ['0', undefined, true],
  ['0', 'before_2006', false],
  [0, '2000_2005', false],
  [1, 'made_to_order', false],
  ['', '1990s', true],
])('an item of kind %p made %p is warned about: %p', (whatIsIt, whenMade, warns) => {
  expect(shouldShowPoliciesWarning(whatIsIt, whenMade)).toBe(warns)
})
