/*
 * Checks how a stored shipping cost changes with free shipping and the cost type.
 */
import { settleCost } from './shippingCost'

// Free shipping wins over a calculated cost. A typed price survives a flat cost, leftover fixed
// texts become empty, and an unset cost stays unset.
test.each([
  ['8.50', true, 'Calculated', 'FREE SHIPPING'],
  ['8.50', false, 'Calculated', 'Calculated by ebay'],
  ['8.50', false, 'Flat', '8.50'],
  ['FREE SHIPPING', false, 'Calculated', 'Calculated by ebay'],
  ['FREE SHIPPING', false, 'Flat', ''],
  ['Calculated by ebay', false, 'Flat', ''],
  [undefined, false, '', undefined],
])('the cost %p with free shipping %p and the type %p becomes %p', (cost, isFree, costType, settled) => {
  expect(settleCost(cost, { isFree, costType })).toBe(settled)
})
