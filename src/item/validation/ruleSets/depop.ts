/*
 * Checks a Depop listing in three parts: the shared overrides, the shipping terms and the category
 * fields. The overrides are fixed, while the shipping rules are rebuilt from the stored listing,
 * because the chosen shipping method decides which further fields exist.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { MAX_DESCRIPTION_LENGTH } from '#/model/marketplaces/constants/depop'
import { isDefinedShippingMethod, isOtherShippingMethod } from '#/model/shipping/depopShippingMethods'
import { categorySpecificsSchema } from '../categorySpecificsSchema'
import { commonOverrides } from '../commonRules'
import {
  failsIf,
  fromContext,
  ifGiven,
  isUnanswered,
  list,
  number,
  record,
  required,
  requiredRecord,
  text,
} from '../vocabulary'

/**
 * Finds a # directly followed by a letter, a digit or one of the listed symbols. "#vintage"
 * matches, while "# 1" and a lone # do not.
 */
const HASHTAG = /#[A-Za-z\d[\\\]^_`]/
const MAX_SHIPPING_PRICE = 100

/**
 * A price of exactly 100 passes. The rule only caps the amount, and `required` is added below
 * where the shipping method calls for it.
 */
const nationalPrice = number('Shipping Price').max(
  MAX_SHIPPING_PRICE,
  'Depop policies do not allow Shipping Prices greater than $100.00',
)

const internationalPrice = number('International Shipping Price').max(
  MAX_SHIPPING_PRICE,
  'Depop policies do not allow International Shipping Prices greater than $100.00',
)

const parcels = list('Shipping Methods').of(
  requiredRecord({
    shipFromAddressId: required(text('Address')),
    parcelSizeId: required(text('Parcel Size')),
  }),
)

const depopOverridesSchema = requiredRecord({
  ...commonOverrides,
  description: required(text('Description'))
    .max(MAX_DESCRIPTION_LENGTH)
    .test(ifGiven('Please use the tags in the field below', (description) => !HASHTAG.test(description))),
  condition: required(text('Condition')),
  price: required(text('Price')),
  brand: required(text('Brand')),
})

const depopMarketplaceSpecificsSchema = fromContext<'depop'>(({ listing }) => {
  const { shippingMethod, location } = listing?.marketplaceSpecifics ?? {}
  // The zip code may stay blank, but any other blank part makes the location incomplete: a blank
  // city fails whatever the zip code is. A missing location has no parts and so passes this check.
  // The error is reported at the location's `id`, whichever part is blank.
  const isLocationIncomplete = Object.entries(location ?? {}).some(
    ([field, value]) => field !== 'zipCode' && isUnanswered(value),
  )

  // The two conditional spreads add nothing when their condition is false. A flat national cost is
  // thus asked only for the other shipping method, and parcels only for a defined one.
  return requiredRecord({
    shippingMethod: required(text('Domestic Shipping')),
    priceCurrency: required(text('Price Currency')),
    internationalShippingCost: internationalPrice,
    location: record({
      id: text('Location').test(failsIf(isLocationIncomplete, errorMessagesDict.depop.invalidLocation)),
    }),
    ...(isOtherShippingMethod(shippingMethod) && {
      nationalShippingCost: required(nationalPrice),
    }),
    ...(isDefinedShippingMethod(shippingMethod) && { shippingMethods: required(parcels) }),
  })
})

export const depopSchema = requiredRecord({
  overrides: depopOverridesSchema,
  marketplaceSpecifics: depopMarketplaceSpecificsSchema,
  categorySpecifics: categorySpecificsSchema,
})
