/*
 * Builds the eBay rules anew from the validation context, since nearly each part depends on other
 * answers. The connection decides between business policies and the listing's own terms, the
 * pricing format between auction and fixed price, and the category which fields are demanded. Some
 * answers may sit in two places, in the overrides or marketplace specifics and among the category
 * specifics, so helpers read the whole listing. Their verdicts are worked out while the schema is
 * built and then attached to the field that shows the error.
 */
import type { ObjectShape } from 'yup'
import type { EbaySpecifics } from '#/model/item/MarketplaceSpecifics'
import { MAX_CONDITION_DESCRIPTION_LENGTH, MAX_TITLE_LENGTH } from '#/model/marketplaces/constants/ebay'
import { categorySpecificKey } from '#/model/taxonomy/categorySpecifics'
import { isFieldRequired } from '#/model/taxonomy/ebayOptionalFields'
import { ebayCategorySpecificsSchema } from '../categorySpecificsSchema'
import { commonOverrides } from '../commonRules'
import type { ListingValidationContext } from '../ListingValidationContext'
import {
  always,
  anything,
  failsIf,
  fromContext,
  isSameId,
  isUnanswered,
  record,
  required,
  requiredIf,
  requiredRecord,
  text,
  wholeNumber,
} from '../vocabulary'

type Extras = {
  hasBusinessPolices?: boolean
  businessPolicies?: { shipping?: { value: string | number; label: string }[] }
}
type Context = ListingValidationContext<'ebay', Extras>

/**
 * The condition is settled when the rule is built, so only the field's own value is looked at
 * during the test.
 */
const demandedIf = (condition: unknown, label: string) =>
  text(label).test(always(`${label} is a required field`, (value) => !condition || !isUnanswered(value)))

/**
 * With business policies the listing's own shipping type is ignored and the label of the chosen
 * policy decides. A label such as "USPS Calculated" counts, in any letter case. If the chosen
 * policy is not in the connection's list, the empty label makes the answer false.
 */
function shipsAtCalculatedCost({ listing, connectionExtras }: Context): boolean {
  const specifics = listing?.marketplaceSpecifics
  if (!connectionExtras?.hasBusinessPolices) return specifics?.shipping?.type === 'Calculated'

  // Policy ids may be strings or numbers, so they are compared through `isSameId` rather than with
  // `===`.
  const policy = connectionExtras.businessPolicies?.shipping?.find(({ value }) =>
    isSameId(value, specifics?.shippingPolicyId),
  )
  return /calculated/i.test(policy?.label ?? '')
}

/**
 * Matters only for standard shipping at calculated cost. Pounds and ounces are added without
 * conversion, as the sum only shows whether either was entered: 0 pounds and 8 ounces give 8 and
 * pass, while two zeros fail.
 */
function lacksWeight(context: Context): boolean {
  const { overrides, marketplaceSpecifics } = context.listing ?? {}
  return (
    shipsAtCalculatedCost(context) &&
    marketplaceSpecifics?.shipping?.method === 'Standard' &&
    wholeNumber(overrides?.weight?.pounds) + wholeNumber(overrides?.weight?.ounces) < 1
  )
}

/**
 * The condition may be answered in the overrides or among the category specifics, and either one
 * is enough. A category that does not require it never lacks it.
 */
function lacksCondition({ listing, categorySpecifics }: Context): boolean {
  const field = categorySpecifics?.required?.condition
  if (!field) return false

  // Looks for the field id inside the stored key instead of comparing whole keys, and takes the
  // first match.
  const amongSpecifics = Object.entries(listing?.categorySpecifics ?? {}).find(([key]) =>
    key.includes(field.id),
  )
  return isUnanswered(listing?.overrides?.condition) && isUnanswered(amongSpecifics?.[1])
}

/** The form keeps this one category field outside `categorySpecifics`, where an imported listing may hold it. */
function isbnRules({ listing, categorySpecifics }: Context): ObjectShape {
  const field = Object.values(categorySpecifics?.required ?? {}).find(({ id }) => id === 'ISBN')
  const category = listing?.overrides?.categoryV2
  // Without a category, or when the category does not require an ISBN, no rule is added at all.
  if (!field || !category) return {}

  const amongSpecifics = listing.categorySpecifics?.[categorySpecificKey(category.id, field.id)]
  // Required here only while the category specifics hold no answer, so an imported ISBN is not
  // asked for twice.
  return { ISBN: requiredIf(isUnanswered(amongSpecifics), anything.label(field.display)) }
}

/**
 * The weight and condition tests get a finished verdict about the whole listing, so they follow a
 * change only once the schema is built again from the new context.
 */
function overridesRules(context: Context) {
  const categoryPath = context.listing?.overrides?.categoryV2?.path
  return requiredRecord({
    ...commonOverrides,
    title: required(text('Title')).max(MAX_TITLE_LENGTH),
    description: required(text('Description')),
    brand: demandedIf(isFieldRequired('brand', categoryPath), 'Brand'),
    primaryColor: demandedIf(isFieldRequired('color', categoryPath), 'Color'),
    weight: record({})
      .label('Weight')
      .test(failsIf(lacksWeight(context), 'Please enter a valid weight (pounds and ounces)')),
    condition: text('Condition').test(failsIf(lacksCondition(context), 'Condition is required field')),
  })
}

const duration = required(text('Duration'))
const auction = record({ duration, startingPrice: required(text('Starting Price')) })
const fixedPrice = record({ duration, buyItNowPrice: required(text('Buy It Now Price')) })
const location = required(text('Location'))

/**
 * The policies cover the remaining terms, so of the listing's own shipping data only the location
 * is checked.
 */
const businessPolicies = {
  shipping: record({ location }),
  shippingPolicyId: required(text('Shipping Policy')),
  paymentPolicyId: required(text('Payment Policy')),
  returnsPolicyId: required(text('Return Policy')),
}

/** Without business policies, each listing carries its own shipping, payment and return terms. */
function ownTerms({ shipping, acceptReturns }: EbaySpecifics): ObjectShape {
  // A method not chosen yet counts as shipping, so handling time and service are demanded until
  // local pickup is picked.
  const ships = shipping?.method !== 'LocalPickup'
  // The three return details are required only when returns are accepted. The flat cost above them
  // is likewise waived for free shipping.
  const takesReturns = acceptReturns === 'ReturnsAccepted'
  return {
    shipping: record({
      location,
      method: required(text('Shipping Method')),
      type: text('Shipping Cost Type'),
      handling: demandedIf(ships, 'Handling Time'),
      cost: demandedIf(ships && shipping?.type === 'Flat' && !shipping.freeShipping, 'Shipping Cost'),
    }),
    shippingService: demandedIf(ships, 'Shipping Service'),
    paypalEmail: required(text('PayPal Email')),
    acceptReturns: required(text('Return Policy')),
    returnWithin: requiredIf(takesReturns, text('Return Within')),
    returnPayedBy: requiredIf(takesReturns, text('Return Shipping Payer')),
    returnRefundMethod: requiredIf(takesReturns, text('Return Refund Method')),
  }
}

export const ebaySchema = fromContext<'ebay', Extras>((context) => {
  // The empty fallback lets the rules be built before any specifics exist. The pricing format is
  // then undefined, and anything but 'Chinese' gets the fixed-price rules.
  const specifics = context.listing?.marketplaceSpecifics ?? {}
  return requiredRecord({
    overrides: overridesRules(context),
    marketplaceSpecifics: requiredRecord({
      pricingFormat: required(text('Pricing Format')),
      pricingFormatDetails: record(specifics.pricingFormat === 'Chinese' ? { auction } : { fixedPrice }),
      conditionDescription: text('Condition Description').max(MAX_CONDITION_DESCRIPTION_LENGTH),
      ...(context.connectionExtras?.hasBusinessPolices ? businessPolicies : ownTerms(specifics)),
      ...isbnRules(context),
    }),
    categorySpecifics: ebayCategorySpecificsSchema,
  })
})
