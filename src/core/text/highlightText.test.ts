/*
 * Pins how words are marked: whatever their case, one search word after another, never nested,
 * with brackets and points taken literally.
 */
import { highlightText } from './highlightText'

test.each([
  ['ana', 'Banana', 'B<em>ana</em>na'],
  ['hello  ell', 'Hello', '<em>Hello</em>'],
  ['ell hello', 'hello', 'h<em>ell</em>o'],
  ['red em', 'Red hem', '<em>Red</em> h<em>em</em>'],
  ['(l.)', 'Top (L.) (LX)', 'Top <em>(L.)</em> (LX)'],
])('%p marks %p as %p', (search, text, marked) => {
  expect(highlightText({ search, text })).toBe(marked)
})
