/*
 * Checks a listing that the app has sent and turns it into what the listing's page shows. The
 * schema also converts: the attributes arrive as JSON text and come out as an object, so
 * `describeListing` needs the schema's result and not the raw input. A shipping label is checked
 * against `carriersFor`, which also makes the offers, so a price that was offered for a weight is
 * accepted for it.
 */
import { minBy } from 'es-toolkit'
import { array, type InferType, mixed, number, object, string } from 'yup'
import { lookUp } from '#/model/lookUp'
import { FACEBOOK, MAX_TITLE_LENGTH } from '#/model/marketplaces/constants/facebook'
import { facebookConditions } from '#/model/taxonomy/conditions/facebook'
import { AREAS } from '../../services/places'
import { formatDollars } from '../frame/formatDollars'
import { type ListingContent, photoPath } from '../frame/SiteListings'
import { carriersFor, type Parcel } from './carriers'
import { categoryOf } from './facebookTree'

/** Every local seller sells in this one. */
export const MARKETPLACE_ID = '1663689853903557'

const AUDIENCES = { VISIBLE_TO_EVERYONE: 'Everyone', HIDDEN_FROM_FRIENDS: 'Everyone except friends' }
const DELIVERY_TYPES = { IN_PERSON: 'Local pickup', SHIPPING_ONSITE: 'Shipping' }

/**
 * `.json()` has yup parse the text before the fields inside it are checked.
 */
const attributesSchema = object({
  condition: string()
    .required()
    .oneOf(facebookConditions.map(({ marketplaceId }) => marketplaceId)),
  Brand: string(),
  size: string(),
}).json()

/**
 * Accepts '12.50', an empty text and the word 'null', but not a missing value.
 */
const amountOrNull = string()
  .defined()
  .matches(/^(null|[\d.]*)$/)

/**
 * The item's price is in whole dollars, so '25' passes and '25.00' does not. A label's price is in
 * dollars too, but is compared in cents: '5.65' must match a `cost_amount` of 565, and rounding
 * removes what the multiplication may leave behind. Without a service there is no label to check.
 */
export const listingSchema = object({
  title: string().required().max(MAX_TITLE_LENGTH),
  description: object({ text: string().defined() }),
  category_id: string()
    .required()
    .test('known', 'The category does not exist', (id) => Boolean(categoryOf(id))),
  latitude: number(),
  longitude: number(),
  sku: string(),
  attribute_data_json: attributesSchema,
  photo_ids: array(string().required()).required().min(1).max(FACEBOOK.imageLimit),
  product_hashtag_names: array(string().required()).required().max(FACEBOOK.tagsLimit),
  hidden_from_friends_visibility: string().required().oneOf(Object.keys(AUDIENCES)),
  item_price: object({
    currency: string().required().oneOf(['USD']),
    price: string().required().matches(/^\d+$/),
  }),
  min_acceptable_checkout_offer_price: amountOrNull,
  delivery_types: array(string().required().oneOf(Object.keys(DELIVERY_TYPES)))
    .required()
    .min(1),
  shipping_price: amountOrNull,
  shipping_label_price: string().required(),
  shipping_service_type: string().defined().nullable(),
  shipping_package_weight: mixed<Parcel>().defined().nullable(),
}).test(
  'label',
  'The label is not on offer at that price',
  (listing) =>
    !listing.shipping_service_type ||
    labelOf(listing)?.cost_amount === Math.round(Number(listing.shipping_label_price) * 100),
)

export type SentListing = InferType<typeof listingSchema>

/**
 * Without a weight nothing is on offer. The result is then undefined, which equals no price, so a
 * listing that names a service but no weight fails the check.
 */
function labelOf(listing: { shipping_package_weight: Parcel | null; shipping_service_type: string | null }) {
  const offered = listing.shipping_package_weight ? carriersFor(listing.shipping_package_weight) : []
  return offered.find(({ shipping_service_type }) => shipping_service_type === listing.shipping_service_type)
}

function townAt({ latitude, longitude }: SentListing) {
  if (latitude === undefined || longitude === undefined) return undefined
  const towns = AREAS.filter(({ kind }) => kind === 'place')
  // A point has its longitude first. The nearest town is the one with the least distance in
  // degrees, which is not quite the distance on the ground.
  return minBy(towns, ({ point }) => Math.hypot(point[0] - longitude, point[1] - latitude))
}

function describeShipping(listing: SentListing) {
  if (!listing.delivery_types.includes('SHIPPING_ONSITE')) return ''
  // Both 'null' and an empty text end up as 'Free', since they become NaN and 0.
  const price = Number(listing.shipping_price) ? formatDollars(listing.shipping_price) : 'Free'
  return `${price}, ${labelOf(listing)?.display_name ?? 'the seller’s own label'}`
}

/** The SKU and the lowest offer are for the seller alone, and stay off the page. */
export function describeListing(listing: SentListing): ListingContent {
  // The brand is optional and falls back to an empty text, while a missing size stays undefined.
  const { condition, Brand = '', size } = listing.attribute_data_json
  return {
    title: listing.title,
    description: listing.description.text,
    price: `$${Number(listing.item_price.price).toLocaleString('en-US')}`,
    size,
    photos: listing.photo_ids.map(photoPath),
    details: {
      Condition: facebookConditions.find(({ marketplaceId }) => marketplaceId === condition)?.label ?? '',
      Brand,
      Category: categoryOf(listing.category_id)?.displayPath.join(' > ') ?? '',
      Location: townAt(listing)?.fullName ?? '',
      Delivery: listing.delivery_types.map((type) => lookUp(DELIVERY_TYPES, type)).join(', '),
      Shipping: describeShipping(listing),
      Tags: listing.product_hashtag_names.join(', '),
      'Visible to': lookUp(AUDIENCES, listing.hidden_from_friends_visibility) ?? '',
    },
  }
}
