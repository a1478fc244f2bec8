/*
 * Describes inventory items that can be offered to interested buyers, and checks pages of them at
 * run time. The static types are inferred from the yup schemas, so a change to a schema changes
 * the type with it. Adapters end their RxJS pipeline with the validating operator, which applies
 * the page schema to each value. An absent required field is an error, while a field with a
 * default is filled in.
 */
import { map, type OperatorFunction } from 'rxjs'
import { array, type InferType, object, string } from 'yup'
import { booleanSchema, numberSchema, stringSchema } from '#/core/forms/schemas'
import { LISTABLE_MARKETPLACES } from '#/model/marketplaces/marketplaces'

/**
 * In yup, `required()` refuses the empty string as well, so "" counts as missing here.
 */
const requiredText = (label: string) => string().required().label(label)
/**
 * The default stands in for undefined only; what happens to null is up to `stringSchema`.
 */
const optionalText = (label: string) => stringSchema.default('').label(label)
const amount = (label: string) => numberSchema.default(0).label(label)
const texts = (label: string) => array(stringSchema.default('')).default([]).label(label)

/**
 * An identifier outside `LISTABLE_MARKETPLACES` makes the record invalid, even if its other fields
 * are right.
 */
export const marketplaceIdSchemaField = string().oneOf(LISTABLE_MARKETPLACES).required().label('Marketplace')

/**
 * A buyer without a name is kept, with "" as `username`; one without an `id` fails the validation.
 */
export const offerToSchema = object({
  id: requiredText('Id'),
  username: optionalText('Offer User Name'),
})

export const eligibleItemToOfferSchema = object({
  id: requiredText('Id'),
  itemId: requiredText('Item ID'),
  userId: requiredText('User ID'),
  img: string().default('').label('Image'),
  sku: string().default('').label('SKU'),
  costOfGoods: amount('Cost Of Goods'),
  likes: amount('Likes'),
  listingId: requiredText('Listing Id'),
  listingUrl: requiredText('Listing URL'),
  marketplaceId: marketplaceIdSchemaField,
  offersTo: array(offerToSchema.required()).default([]).label('Offers To'),
  price: amount('Price'),
  marketplacePrice: amount('Marketplace Price'),
  title: string().default('').label('Title'),
  errors: texts('Errors'),
  condition: optionalText('Condition'),
  listedAt: optionalText('Listing Date'),
  category: object({ id: optionalText('Category Id'), displayName: optionalText('Category Name') }),
  likedAt: optionalText('Like Date'),
  brand: optionalText('Brand'),
  labels: texts('Labels'),
})

/**
 * A page without `data` counts as one with no items, but `meta.lastFetchAt` must be present: `{
 * data: [] }` alone is refused.
 */
export const eligibleItemsToOfferResSchema = object({
  data: array(eligibleItemToOfferSchema.required()).default([]),
  meta: object({
    cursor: optionalText('Cursor'),
    lastFetchAt: requiredText('Last Fetch At'),
    nextPage: numberSchema.label('Next Page'),
    total: numberSchema.label('Total'),
    hasMoreItems: booleanSchema.default(false).label('Has More Items'),
    limit: numberSchema.label('Limit'),
  }),
})

/** An inventory item that is listed on a marketplace and has interested buyers there. */
export type EligibleItemToOffer = InferType<typeof eligibleItemToOfferSchema>

export type EligibleItemsPage = InferType<typeof eligibleItemsToOfferResSchema>

/** The last step of an adapter's pipeline: one bad record fails the page, and working fields are dropped. */
export function validateEligibleItemsToOfferResponse(): OperatorFunction<unknown, EligibleItemsPage> {
  // `validateSync` throws on invalid input, and `map` turns that into an error of the stream,
  // which ends it. On success the stream carries the converted copy with its defaults filled in,
  // not the raw page. The schemas must stay free of asynchronous tests, which `validateSync`
  // cannot run.
  return map((page) => eligibleItemsToOfferResSchema.validateSync(page, { stripUnknown: true }))
}
