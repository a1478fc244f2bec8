/*
 * Builds the rules for a Mercari listing from the listing under validation, because many of them
 * depend on fields outside their own. The exported schema reads overrides and shipping with empty
 * fallbacks, reduces the package to one weight and one volume, and hands the same values to the
 * rule builders for overrides and for shipping. Delivery method, payer and label thus also decide
 * whether price, weight and dimensions pass. Conditions across several fields are computed while
 * the schema is built, so a built schema fits that listing alone.
 */
import { getPackageWeight } from '#/model/item/getPackageWeight'
import type { ListingOverrides } from '#/model/item/Listing'
import type { MercariSpecifics } from '#/model/item/MarketplaceSpecifics'
import {
  MAX_DESCRIPTION_LENGTH,
  MAX_DIMENSIONS_VALUE,
  MAX_LISTING_PRICE,
  MAX_TITLE_LENGTH,
  MIN_LISTING_PRICE,
} from '#/model/marketplaces/constants/mercari'
import { getEarn, showCarrierFields } from '#/model/shipping/mercariShipping'
import { findShippingClass } from '#/model/shipping/shippingCarriers'
import { type Parcel, takes } from '#/model/shipping/shippingClassChoice'
import { commonOverrides } from '../commonRules'
import {
  anything,
  failsIf,
  fromContext,
  ifGiven,
  record,
  required,
  requiredRecord,
  text,
  wholeNumber,
} from '../vocabulary'

/**
 * Fields may be absent here, since the schema passes an empty object when the listing has no
 * shipping.
 */
type Shipping = NonNullable<MercariSpecifics['shipping']>

const MIN_WORDS = 5
const MIN_FLOOR_PRICE = 9

/**
 * Under these two methods a weight and a label are mandatory and a label can be outgrown. With
 * ship_on_your_own a 9 pound package passes although a smaller label is still stored.
 */
const mercariShips = ({ deliveryMethod }: Shipping) =>
  deliveryMethod === 'mercari_shipping' || deliveryMethod === 'mercari_local_shipping'

/**
 * Can hold for ship_on_your_own too, so the volume limit reaches that method: sides of 27, 27 and
 * 29 give 21141, which is over it. Code that needs a label to be chosen has to exclude the method
 * itself, as shippingRules does.
 */
const hasLabel = ({ deliveryMethod, payerId, freeShippingLabelId }: Shipping) =>
  deliveryMethod !== 'mercari_local' && showCarrierFields({ payerId, freeShippingLabelId })

/**
 * Both values fall back to 0, which stands for unknown. A missing side turns into NaN and spoils
 * the whole product, so such a package gets volume 0 and stays under the volume limit. Sides of
 * 12, 12 and 13 give 1872.
 */
const parcelOf = ({ weight, dimensions }: ListingOverrides): Parcel => ({
  weight: getPackageWeight(weight) || 0,
  volume: Number(dimensions?.width) * Number(dimensions?.length) * Number(dimensions?.height) || 0,
})

/**
 * The package follows the general form, also while Mercari's form is closed and cannot drop the label.
 * A label that the table does not know is left to Mercari.
 */
function hasOutgrownLabel(shipping: Shipping, parcel: Parcel): boolean {
  const label = findShippingClass(shipping.carrierId)
  // Under label 1867 a parcel of 1 pound still fits, while 1 pound 1 ounce or a volume of 1872
  // counts as outgrown.
  return mercariShips(shipping) && label !== undefined && !takes(label, parcel)
}

function priceRule({ carrierId, payerId }: Shipping) {
  const isTooLow = (price: string) => Number(price) < MIN_LISTING_PRICE
  const isTooHigh = (price: string) => Number(price) > MAX_LISTING_PRICE
  // Leaves prices outside the range to the other two tests, so 0.2 reports the minimum and nothing
  // else. Earnings of exactly 0 pass.
  const losesMoney = (price: string) =>
    !isTooLow(price) && !isTooHigh(price) && getEarn(Number(price), carrierId, payerId) < 0

  // An empty price should get the required message alone. Number('') is 0 and would also count as
  // too low, so the three tests go through ifGiven.
  return required(text('Listing Price'))
    .test(ifGiven(`Listing Price cannot be less than ${MIN_LISTING_PRICE}`, (price) => !isTooLow(price)))
    .test(ifGiven(`Listing Price cannot exceed ${MAX_LISTING_PRICE}`, (price) => !isTooHigh(price)))
    .test(
      ifGiven(
        'Listing Price must be more than the shipping cost and mercari listing fee',
        (price) => !losesMoney(price),
      ),
    )
}

function overridesRules(
  { brand, noBrand, weight }: ListingOverrides,
  shipping: Shipping,
  { volume }: Parcel,
) {
  // A missing weight counts as 0 pounds and 0 ounces.
  const weighsNothing = wholeNumber(weight?.pounds) === 0 && wholeNumber(weight?.ounces) === 0

  // The spread comes first so that the keys below replace the common rules of the same name. Words
  // are split at spaces and empty pieces dropped, so a double space adds no word, and two words
  // joined by a line break count as one. Brand may stay empty once noBrand is set. Dimensions and
  // weight accept whatever they hold and fail through the conditions computed from shipping.
  return requiredRecord({
    ...commonOverrides,
    title: required(text('Title')).max(MAX_TITLE_LENGTH),
    description: required(text('Description'))
      .max(MAX_DESCRIPTION_LENGTH)
      .test(
        ifGiven(
          `Description need to be at least ${MIN_WORDS} words`,
          (description) => description.split(' ').filter(Boolean).length >= MIN_WORDS,
        ),
      ),
    brand: text('Brand').test(failsIf(!brand && !noBrand, 'Brand is a required field')),
    condition: required(text('Condition')),
    price: priceRule(shipping),
    dimensions: anything.test(
      failsIf(
        hasLabel(shipping) && volume > MAX_DIMENSIONS_VALUE,
        'You have reached Dimensions maximum packaging dimensions',
      ),
    ),
    weight: anything.test(
      failsIf(mercariShips(shipping) && weighsNothing, 'Package Weight is a required field'),
    ),
  })
}

/**
 * The comparison with the listing price is strict: at a price of 100 a floor of 100 fails. An
 * empty listing price arrives as 0, and then no floor that meets the minimum can pass.
 */
const floorPriceRule = (price: number) =>
  required(text('Floor Pice'))
    .test(
      ifGiven(
        `Floor Price needs to be more than $ ${MIN_FLOOR_PRICE}`,
        (floor) => Number(floor) >= MIN_FLOOR_PRICE,
      ),
    )
    .test(ifGiven('Floor Price needs to be lower than the Listing Price', (floor) => Number(floor) < price))

function shippingRules(shipping: Shipping, parcel: Parcel) {
  // With ship_on_your_own there is no label to choose, even where hasLabel holds for the sake of
  // the volume limit.
  const choosesLabel = hasLabel(shipping) && shipping.deliveryMethod !== 'ship_on_your_own'
  // The two Mercari methods need a label whether or not the weight is known. Otherwise a missing
  // label is reported once there is a weight; until then the weight message stands alone.
  const needsClass = mercariShips(shipping) || (choosesLabel && parcel.weight > 0)

  // The carrierId tests are independent and can fail together. With mercari_shipping, no weight
  // and no label, this field reports both the missing label and the missing weight, beside the
  // weight failure in the overrides.
  return record({
    deliveryMethod: required(text('Delivery Method')),
    location: text('Location'),
    payerId: anything.test(
      failsIf(
        shipping.deliveryMethod === 'mercari_shipping' && !shipping.payerId,
        'Who will pay for delivery? is a required field',
      ),
    ),
    carrierId: text('Shipping Label')
      .test(failsIf(needsClass && !shipping.carrierId, 'Shipping Label is a required field'))
      .test(failsIf(choosesLabel && !parcel.weight, 'Package Weight is required to select a Shipping Label'))
      .test(
        failsIf(
          hasOutgrownLabel(shipping, parcel),
          'Shipping Label is too small for this package. Please choose it again',
        ),
      ),
  })
}

export const mercariSchema = fromContext<'mercari'>(({ listing }) => {
  // The fallbacks let the schema be built for a missing or half-filled listing, so that its gaps
  // become validation failures and not a TypeError.
  const overrides = listing?.overrides ?? {}
  const shipping = listing?.marketplaceSpecifics?.shipping ?? {}
  const parcel = parcelOf(overrides)

  // The floor price is checked while smart pricing is on; a value left over from earlier is
  // ignored once it is off.
  return requiredRecord({
    overrides: overridesRules(overrides, shipping, parcel),
    marketplaceSpecifics: requiredRecord({
      floorPrice: listing?.marketplaceSpecifics?.smartPricing
        ? floorPriceRule(Number(overrides.price || 0))
        : anything,
      shipping: shippingRules(shipping, parcel),
      mercariLocalInformation: required(text('Ships From')),
    }),
  })
})
