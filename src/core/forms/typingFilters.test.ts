/*
 * Runs each filter over a table of typed texts and the text it must leave.
 */
import {
  currencyNormalize,
  numberMinZeroOrEmpty,
  numberMinZeroWithDecimal,
  numberWithDecimals,
  zipCodeNormalize,
} from './typingFilters'

const twoDecimals = (text: string) => numberWithDecimals(text, 2)

// The filters differ on purpose-built cases: '1.2.3' is cut to '1.2' as currency, but
// numberMinZeroWithDecimal drops the second point and gives '1.23'. In '1,5' no three digits
// follow the comma, so the number ends at 1.
test.each<[(text: string) => string, Record<string, string>]>([
  [
    currencyNormalize,
    { '$1,234.567': '1234.56', '.': '0.', '007': '7', '12.': '12.', '1.2.3': '1.2', abc: '' },
  ],
  [
    twoDecimals,
    { '1,234': '1234', '1,234,567.891': '1234567.89', '1,5': '1', '-.5': '0.5', '12.': '12.', $5: '' },
  ],
  [
    numberMinZeroWithDecimal,
    { '$1,234.50': '1234.50', '1.2.3': '1.23', '5.': '5.', '.5': '5', '': '0', abc: '' },
  ],
  [numberMinZeroOrEmpty, { '': '', abc: '0', '-4': '4', '2.5': '3' }],
  [zipCodeNormalize, { 'SW1A 1AA': 'SW1A 1AA', 'AB1-2CD-3XY': 'AB12CD3X' }],
])('%p keeps of each typed text what belongs in its field', (filter, kept) => {
  expect(Object.fromEntries(Object.keys(kept).map((typed) => [typed, filter(typed)]))).toEqual(kept)
})
