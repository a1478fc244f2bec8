/*
 * Checks the input of a new listing and turns it into the text that the listing's page shows.
 * `sellInputSchema` comes first, and `describeItem` relies on what it has ensured. Amounts arrive
 * in whole cents and are kept as formatted dollars. The price rule and the cents formatter also
 * serve the fee and offer operations, so a change here reaches those too.
 */
import { array, boolean, type InferType, mixed, number, object, string } from 'yup'
import { lookUp } from '#/model/lookUp'
import {
  MAX_DESCRIPTION_LENGTH,
  MAX_LISTING_PRICE,
  MAX_TITLE_LENGTH,
  MERCARI,
  MIN_LISTING_PRICE,
} from '#/model/marketplaces/constants/mercari'
import { I_WILL_PAY, OFFER_FREE_SHIPPING_NO } from '#/model/shipping/mercariShipping'
import { findShippingClass } from '#/model/shipping/shippingCarriers'
import { displayValue } from '#/model/shipping/shippingClassChoice'
import { colorsReverseMapper } from '#/model/taxonomy/mappers'
import { formatDollars } from '../frame/formatDollars'
import { type ListingContent, photoPath } from '../frame/SiteListings'
import { describeAnswers } from './describeAnswers'

const CONDITIONS = { 1: 'New', 2: 'Like new', 3: 'Good', 4: 'Fair', 5: 'Poor' }

/**
 * Strict, so the text "1500" is refused instead of being cast, and 15.5 fails for not being whole.
 */
const whole = number().strict().integer()

/**
 * The limits are held in dollars and the price comes in cents, hence the factor of 100. Both
 * limits are themselves allowed.
 */
export const priceSchema = whole
  .min(MIN_LISTING_PRICE * 100)
  .max(MAX_LISTING_PRICE * 100)
  .required()
  .label('Price')

/**
 * The floor price hangs on two other fields. With `isAutoPriceDrop` on, it is required and must
 * lie below the price: at 2000, a floor of 1999 passes and 2000 fails. With it off, the floor may
 * be left out. Tags and custom fields become empty lists when they are not sent.
 */
export const sellInputSchema = object({
  name: string().required().max(MAX_TITLE_LENGTH).label('Title'),
  description: string().required().max(MAX_DESCRIPTION_LENGTH).label('Description'),
  photoIds: array(string().required()).min(1).max(MERCARI.imageLimit).required().label('Photos'),
  tags: array(string().required()).max(MERCARI.tagsLimit).default([]).label('Tags'),
  price: priceSchema,
  categoryId: string().required().label('Category'),
  brandId: whole.label('Brand'),
  conditionId: whole.min(1).max(5).required().label('Condition'),
  colorId: whole.label('Color'),
  sizeId: string().label('Size'),
  customItemFields: array(object({ id: string().required(), value: mixed().required() })).default([]),
  shippingPayerId: whole.oneOf([OFFER_FREE_SHIPPING_NO, I_WILL_PAY]).required().label('Shipping payer'),
  shippingClassIds: array(whole.required()).required(),
  packageWeight: whole.min(0).required().label('Package weight'),
  zipCode: string(),
  isAutoPriceDrop: boolean().required(),
  minPriceForAutoPriceDrop: whole
    .label('Floor price')
    .when(['isAutoPriceDrop', 'price'], ([isOn, price], floor) =>
      isOn ? floor.required().lessThan(price) : floor,
    ),
})

type SellInput = InferType<typeof sellInputSchema>

export const formatCents = (cents: number) => formatDollars(cents / 100)

/**
 * Needs input that has passed the schema, and does not check that the photos exist;
 * `createListing` does that beforehand. The order of `details` matters: an answer could replace
 * Condition or Color, which stand before the spread, but not Tags or the rows after it. Empty
 * texts are harmless, as the listing page drops such rows.
 */
export function describeItem(input: SellInput): ListingContent {
  const { size, details } = describeAnswers(input)
  const floor = input.minPriceForAutoPriceDrop
  // The first class alone gives the label its name, while an empty list means that the seller uses
  // a label of their own.
  const label = findShippingClass(input.shippingClassIds[0])
  const payer = input.shippingPayerId === I_WILL_PAY ? 'Free' : 'Paid by the buyer'
  return {
    title: input.name,
    description: input.description,
    price: formatCents(input.price),
    size,
    photos: input.photoIds.map(photoPath),
    details: {
      Condition: lookUp(CONDITIONS, input.conditionId) ?? '',
      Color: colorsReverseMapper('mercari')(String(input.colorId)).replace('t_', ''),
      ...details,
      Tags: input.tags.join(', '),
      Shipping: `${payer}, ${input.shippingClassIds.length > 0 ? 'with a Mercari label' : 'with the seller’s own label'}`,
      'Shipping label': label ? displayValue(label) : '',
      'Ships from': input.zipCode ?? '',
      'Smart pricing': floor ? `Down to ${formatCents(floor)}` : '',
    },
  }
}
