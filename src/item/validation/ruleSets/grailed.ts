/*
 * Checks a Grailed listing, with fixed rules for the overrides and context-dependent ones for the
 * marketplace part. A feature flag picks the shipping form, the category path tells whether a
 * measurement is needed, and smart pricing brings in a minimum price tied to the sale price. The
 * marketplace part is exported separately, so it can also be used without the overrides.
 */
import { asText } from '#/core/text/asText'
import { MAX_TITLE_LENGTH, SHIPPING_METHOD_CHOICES } from '#/model/marketplaces/constants/grailed'
import { measurementsHelper } from '#/model/taxonomy/grailedMeasurements'
import { categorySpecificsSchema } from '../categorySpecificsSchema'
import { commonOverrides } from '../commonRules'
import {
  failsIf,
  fromContext,
  ifGiven,
  list,
  required,
  requiredIf,
  requiredRecord,
  text,
  yesOrNo,
} from '../vocabulary'

/**
 * Both shipping forms ask for it, and in the newer one it is the only field checked.
 */
const address = required(text('Shipping From'))

/**
 * The package size is required only with Grailed's own label, as judged by the stored method when
 * the rules are built.
 */
const shippingFormV1 = (method?: string) => ({
  address,
  method: required(text('Shipping Method')),
  freeShipping: yesOrNo.label('Offer Free Shipping'),
  label: requiredIf(method === SHIPPING_METHOD_CHOICES.grailed_label.value, text('Package Size')),
})

// In whole cents: 90% of 13 would otherwise come out just above 11.70.
const cents = (amount?: string) => Math.round(Number(amount) * 100)

/**
 * Multiplying the minimum by 10 and the price by 9 keeps both sides whole numbers. For a price of
 * 13 the bound is 1300 * 9 = 11700: a minimum of 11 gives 11000 and passes, while 12 gives 12000
 * and fails.
 */
const minimumPriceRule = (price?: string) =>
  required(text('Minimum Price')).test(
    ifGiven(
      'The Minimum Price must be at least 10% lower than the sale price',
      (minimum) => cents(minimum) * 10 < cents(price) * 9,
    ),
  )

/** A general brand that Grailed does not know is copied as a blank entry, which is no brand. */
const withoutBlanks = (brands: unknown) =>
  Array.isArray(brands) ? brands.filter((brand) => asText(brand).trim()) : brands

/**
 * yup transforms a value before testing it, so blank brands are gone when `min(1)` counts. A list
 * of nothing but blanks therefore fails as empty.
 */
const grailedOverridesSchema = requiredRecord({
  ...commonOverrides,
  title: required(text('Title')).max(MAX_TITLE_LENGTH),
  description: required(text('Description')),
  condition: required(text('Condition')),
  brands: required(list('Brand').transform(withoutBlanks)).min(1),
  primaryColor: required(text('Color')),
  price: required(text('Price')),
})

export const grailedMarketplaceSpecificsSchema = fromContext<'grailed'>(({ listing, featureFlags }) => {
  const { shippingForm, measurementType, smart_price } = listing?.marketplaceSpecifics ?? {}
  // The helper judges by category path, so changing the category can make the measurement type
  // required.
  const { isMeasurement } = measurementsHelper(listing?.overrides?.categoryV2?.path)

  // Tags are trimmed before the search for spaces, so " denim " passes and "street wear" fails.
  // The minimum price has no rule at all while smart pricing is off.
  return requiredRecord({
    shippingForm: requiredRecord(
      featureFlags?.isGrailedShippingV2Enabled ? { address } : shippingFormV1(shippingForm?.method),
    ),
    measurementType: text('Measure').test(
      failsIf(isMeasurement && !measurementType, 'Measure is a required field'),
    ),
    hashtags: list('Tags').test(
      ifGiven('Grailed only allows one word per tag', (tags) =>
        tags.every((tag) => !String(tag).trim().includes(' ')),
      ),
    ),
    ...(smart_price && { minimum_price: minimumPriceRule(listing?.overrides?.price) }),
  })
})

export const grailedSchema = requiredRecord({
  overrides: grailedOverridesSchema,
  marketplaceSpecifics: grailedMarketplaceSpecificsSchema,
  categorySpecifics: categorySpecificsSchema,
})
