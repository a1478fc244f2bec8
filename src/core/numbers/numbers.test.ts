/*
 * Pins the edge cases of the number helpers: rounding, cutting, and what unreadable input turns
 * into.
 */
import { calculatePercent } from './calculatePercent'
import { convertCurrency } from './cents'
import { formatCurrency } from './formatCurrency'
import { parseDecimal } from './parseDecimal'
import { toNumber } from './toNumber'

// The nearest binary number to 1.005 lies just below it, hence $1.00. Text that is no number gives
// a bare $0, while null gives empty text.
test.each([
  [-1234.5, {}, '-$1,234.50'],
  [-123456, {}, '-$123,456.00'],
  [1.005, {}, '$1.00'],
  [99.5, { currencySymbol: '£', decimals: 0 }, '£100'],
  [0, {}, '$0.00'],
  ['abc', {}, '$0'],
  [null, {}, ''],
])('formatCurrency(%p, %j) is %p', (value, format, text) => {
  expect(formatCurrency(value, format)).toBe(text)
})

// Only text of length zero is refused as empty; blanks pass, and `Number` reads them as 0.
test.each([
  [' 12.5 ', 12.5],
  ['   ', 0],
  ['', 5],
  ['1,200', 5],
  ['Infinity', 5],
  [null, 5],
  [true, 5],
])('toNumber(%p, 5) is %p', (value, number) => {
  expect(toNumber(value, 5)).toBe(number)
})

test('binary fractions cost no cent and no per cent', () => {
  // 0.1 + 0.2 prints as 0.30000000000000004 and is cut to 0.30. The cut goes towards zero, so
  // -1.239 becomes -1.23.
  expect([0.29, 0.1 + 0.2, -1.239, 1e-7].map(parseDecimal)).toEqual([0.29, 0.3, -1.23, 0])
  expect(['19.99', '12.5', '12'].map(convertCurrency)).toEqual([1999, 1250, 1200])
  expect([calculatePercent(100, 29), calculatePercent(3, 2), calculatePercent(0, 5)]).toEqual([
    '29%',
    '66%',
    '0%',
  ])
})
