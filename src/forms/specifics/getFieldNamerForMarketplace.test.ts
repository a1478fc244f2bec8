/*
 * Checks that the paths from `getFieldNamerForMarketplace` agree with the places where the
 * validation schemas read. The first table writes a value through a real form control and
 * validates what was stored; the second compares the paths of fields with the expected text.
 */
import { createFormControl } from 'react-hook-form'
import { writeField } from '#/forms/values/writeField'
import {
  categorySpecificsSchema,
  ebayCategorySpecificsSchema,
} from '#/item/validation/categorySpecificsSchema'
import { NA_SCALE } from '#/model/taxonomy/categorySpecifics'
import { getFieldNamerForMarketplace } from './getFieldNamerForMarketplace'

// Ids may hold dots, quotes and brackets, which must not split the key. On eBay a dot in the id is
// encoded, on Etsy it is kept. A dot in the category does split: `tops.polos` with `size` is
// stored as `polos_size` within `tops`.
test.each([
  ['ebay', '7', 'Max. Aperture', { '7_Maxπππ Aperture': 'x' }],
  ['ebay', '7', "Men's Size [EU]", { "7_Men's Size [EU]": 'x' }],
  ['etsy', '7', 'Size [EU 1.5]', { '7_Size [EU 1.5]': 'x' }],
  ['grailed', 'tops.polos', 'size', { tops: { polos_size: 'x' } }],
])(
  'on %s, the field of category %s named %s is stored where validation looks',
  (marketplace, categoryID, id, expected) => {
    const form = createFormControl()
    form.subscribe({ formState: { values: true }, callback: () => {} })
    writeField(form, getFieldNamerForMarketplace(marketplace)(categoryID, { id }), 'x')
    const { categorySpecifics } = form.getValues().listings[marketplace]
    expect(categorySpecifics).toEqual(expected)

    const schema = marketplace === 'ebay' ? ebayCategorySpecificsSchema : categorySpecificsSchema
    // `minValues: 1` makes the field required, so the schema has to find its value.
    const field = {
      id,
      display: id,
      rules: { minValues: 1 },
      scales: { [NA_SCALE.id]: { ...NA_SCALE, options: {} } },
    }
    const context = {
      listing: { overrides: { categoryV2: { id: categoryID } } },
      categorySpecifics: { required: { field } },
    }
    expect(schema.isValidSync(categorySpecifics, { context })).toBe(true)
    // Without this, a schema that never looked for the field would pass as well.
    expect(schema.isValidSync({}, { context })).toBe(false)
  },
)

// The first three are stored outside the category's values, so the category 7 is not in their
// paths. Etsy's condition is, since Etsy is not among the marketplaces with general fields.
test.each([
  ['ebay', 'condition', 'listings.ebay.overrides.condition'],
  ['ebay', 'ISBN', 'listings.ebay.marketplaceSpecifics.ISBN'],
  ['vinted', 'Brand', 'listings.vinted.overrides.brand'],
  ['etsy', 'condition', 'listings.etsy.categorySpecifics.7_condition'],
])("%s's %s is stored at %s", (marketplace, id, path) => {
  expect(getFieldNamerForMarketplace(marketplace)('7', { id })).toBe(path)
})
