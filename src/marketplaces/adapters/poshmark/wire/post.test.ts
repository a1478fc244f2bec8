import type { Item } from '#/model/item/Item'
import { toPostBody } from './post'

const TOPS = 'b'.repeat(24)

function postOf(overrides: object, isMultiQuantity = true) {
  const generalDetails = { price: '24.50', quantity: '4', primaryColor: 't_Blue' }
  const item = { generalDetails, listings: { poshmark: { overrides, marketplaceSpecifics: {} } } } as Item
  return toPostBody(item, { photoIds: [], isMultiQuantity }).post
}

test.each([
  [['women', 'group:clothing', TOPS, 'tanks'], 'tanks'],
  [['women', TOPS, `${TOPS}-NONE`], undefined],
  [['women', `${TOPS}-NONE`], undefined],
])('the path %j gives the sub-category %s', (path, sub_category) => {
  expect(postOf({ categoryV2: { path } }).catalog).toEqual({
    department: 'women',
    category: TOPS,
    sub_category,
  })
})

test("general values arrive in Poshmark's terms, and as one unit without the flag", () => {
  expect(postOf({}, false)).toMatchObject({
    price_amount: { val: '25' },
    colors: ['Blue'],
    inventory: { size_quantities: [{ quantity_available: 1 }] },
  })
})
