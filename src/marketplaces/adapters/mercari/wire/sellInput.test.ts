import type { Item } from '#/model/item/Item'
import { toCreateInput } from './sellInput'

const inputOf = (listing: object) => {
  const mercari = { overrides: {}, marketplaceSpecifics: {}, ...listing }
  return toCreateInput(
    { generalDetails: { condition: 't_preowned' }, listings: { mercari } } as Item,
    undefined,
    [],
  )
}

test.each([
  ['20', true, '', 1700],
  ['19.99', true, '', 1700],
  ['20', true, '12.10', 1210],
  ['20', false, '12.10', undefined],
])(
  'price %s, smart pricing %s and floor "%s" give the lowest price %s',
  (price, smartPricing, floorPrice, lowest) => {
    const input = inputOf({ overrides: { price }, marketplaceSpecifics: { smartPricing, floorPrice } })
    expect(input.minPriceForAutoPriceDrop).toBe(lowest)
  },
)

test("only the present category's answers are sent, and a general condition in Mercari's code", () => {
  const categorySpecifics = {
    '7_Size': '3',
    '7_Size_scale': 'na_scale',
    '7_11': '40',
    '7_12': '',
    '77_11': '41',
  }
  expect(inputOf({ overrides: { categoryV2: { id: '7' } }, categorySpecifics })).toMatchObject({
    categoryId: 7,
    conditionId: 3,
    sizeId: 3,
    customItemFields: [{ id: '11', value: '40' }],
  })
})
