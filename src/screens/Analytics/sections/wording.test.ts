/*
 * Pins down the texts that computeTrend and subCategoryLabelNormalizer give, edge cases included.
 */
import { computeTrend } from './computeTrend'
import { subCategoryLabelNormalizer } from './subCategoryLabelNormalizer'

// 1335 against 100 is a change of 12.35 times, hence 1,235%. A change below 1% keeps one decimal,
// so no change reads 0.0%.
test.each([
  [5, 10, '50%'],
  [3, 0, '100%'],
  [0, 0, '0%'],
  [10, 10, '0.0%'],
  [10.05, 10, '0.5%'],
  [1335, 100, '1,235%'],
])('%d against %d is a trend of %s', (current, previous, trend) => {
  expect(computeTrend(current, previous)).toBe(trend)
})

test.each([
  ['Women~>~Tops~>~Blouses', 'Blouses (Women)'],
  ["Clothing~>~Men's Shoes~>~Boots", 'Boots (Men)'],
  ['Books~>~Equipment~>~Romance', 'Romance'],
  [`Womens~>~${'x'.repeat(33)}`, `${'x'.repeat(32)}... (Women)`],
  ['Iron Man', 'Iron Man'],
])('%s is shown as %s', (path, label) => {
  expect(subCategoryLabelNormalizer(path)).toBe(label)
})
