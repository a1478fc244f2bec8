/*
 * Checks a Vinted listing, where the category decides which of brand, condition and colour are
 * mandatory. The override rules are therefore built from the category's required specifics at
 * validation time, while the rest of the schema is fixed.
 */
import { MAX_TITLE_LENGTH } from '#/model/marketplaces/constants/vinted'
import { vintedCategorySpecificsSchema } from '../categorySpecificsSchema'
import { commonOverrides } from '../commonRules'
import { fromContext, ifGiven, isSameId, required, requiredIf, requiredRecord, text } from '../vocabulary'

const overrides = fromContext<'vinted'>(({ listing, categorySpecifics }) => {
  // These are entries of the category's required fields, not values of the listing; a field is
  // optional when its entry is absent. With an entry for color alone, an empty primary colour
  // fails and an empty brand passes.
  const { brand, condition, color } = categorySpecifics?.required ?? {}

  // The secondary colour is compared when it is given, so two empty colours do not clash.
  return requiredRecord({
    ...commonOverrides,
    title: required(text('Title')).max(MAX_TITLE_LENGTH),
    description: text('Description'),
    brand: requiredIf(brand, text('Brand')),
    sku: text('SKU'),
    price: required(text('Listing Price')),
    condition: requiredIf(condition, text('Condition').default('')),
    primaryColor: requiredIf(color, text('Primary Colour')),
    secondaryColor: text('Secondary Colour').test(
      ifGiven(
        'Secondary colour must be deferent from primary primary',
        (secondary) => !isSameId(secondary, listing?.overrides?.primaryColor),
      ),
    ),
  })
})

export const vintedSchema = requiredRecord({
  overrides,
  marketplaceSpecifics: requiredRecord({}),
  categorySpecifics: vintedCategorySpecificsSchema,
})
