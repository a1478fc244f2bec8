import { omit, pick } from 'es-toolkit'
import { convertCurrency } from '#/core/numbers/cents'
import { toNumber } from '#/core/numbers/toNumber'
import { categoryAnswers } from '#/marketplaces/shared/categoryAnswers'
import { inMarketplaceCodes } from '#/marketplaces/shared/inMarketplaceCodes'
import { getPackageWeight } from '#/model/item/getPackageWeight'
import type { Item } from '#/model/item/Item'
import type { Listing, ListingOverrides } from '#/model/item/Listing'
import type { MercariSpecifics } from '#/model/item/MarketplaceSpecifics'
import { DELIVERY_METHOD_CHOICES } from '#/model/marketplaces/constants/mercari'
import { tagsByMarketplace } from '#/model/marketplaces/tagsByMarketplace'
import { listingMercariOverride } from '#/model/selectors/marketplaceListings'
import { I_WILL_PAY } from '#/model/shipping/mercariShipping'
import { getScaleFieldName } from '#/model/taxonomy/categorySpecifics'
import { SIZE_FIELD } from './itemFields'

const USUAL_FLOOR_PERCENT = 85

const NO_AUTOMATIC_ANSWERS = { autoAccept: false, autoCounter: false }

export const toCents = (amount: number | string = 0) => Math.round(convertCurrency(amount))

/** Mercari's identifiers are numbers. One that is not goes as it is, for Mercari to judge. */
const toId = (id: unknown) => (id ? (toNumber(id) ?? id) : undefined)

/** What decides the fees of a listing. What is undefined is not sent. */
export function toSellInput(item: Item, brandId: number | undefined) {
  const listing = item.listings.mercari
  const values = listingMercariOverride(item)
  const { condition, primaryColor } = inMarketplaceCodes('mercari', values)
  const price = toCents(values.price)
  return {
    price,
    categoryId: toId(listing.overrides.categoryV2?.id),
    brandId,
    conditionId: toId(condition),
    colorId: toId(primaryColor),
    sizeId: toId(answersOf(listing)[SIZE_FIELD]),
    ...toShipping(values, listing.marketplaceSpecifics),
    offerConfig: NO_AUTOMATIC_ANSWERS,
    ...toPriceDrop(price, listing.marketplaceSpecifics),
  }
}

export const toShortSellInput = (input: ReturnType<typeof toSellInput>) =>
  pick(input, ['price', 'categoryId', 'brandId', 'conditionId'])

export function toCreateInput(item: Item, brandId: number | undefined, photoIds: string[]) {
  const listing = item.listings.mercari
  const { title, description } = listingMercariOverride(item)
  return {
    name: title,
    description,
    photoIds,
    tags: tagsByMarketplace('mercari', listing.marketplaceSpecifics.tags),
    customItemFields: Object.entries(omit(answersOf(listing), [SIZE_FIELD])).map(([id, value]) => ({
      id,
      value,
    })),
    ...toSellInput(item, brandId),
  }
}

function toShipping({ weight, dimensions }: ListingOverrides, { shipping = {} }: MercariSpecifics) {
  const shipsOnOwn = shipping.deliveryMethod === DELIVERY_METHOD_CHOICES.ship_on_your_own.value
  return {
    shippingPayerId: toId(shipping.payerId) ?? (shipsOnOwn ? I_WILL_PAY : undefined),
    shippingClassIds: shipsOnOwn || !shipping.carrierId ? [] : [toId(shipping.carrierId)],
    packageWeight: getPackageWeight(weight),
    packageDimension: {
      length: toNumber(dimensions?.length, 0),
      width: toNumber(dimensions?.width, 0),
      height: toNumber(dimensions?.height, 0),
    },
    zipCode: shipping.location,
    localDeliveryPartnerIds: shipping.localDeliveryPartnerIds ?? [],
  }
}

function toPriceDrop(price: number, { smartPricing, floorPrice }: MercariSpecifics) {
  if (!smartPricing) return { isAutoPriceDrop: false }
  // Multiplied first, so that a whole result stays whole.
  const usualFloor = Math.ceil((price * USUAL_FLOOR_PERCENT) / 100)
  return { isAutoPriceDrop: true, minPriceForAutoPriceDrop: toCents(floorPrice) || usualFloor }
}

/** Without the chosen scales and what was left empty. */
function answersOf(listing: Listing<'mercari'>): Record<string, unknown> {
  const answers = categoryAnswers(listing, listing.overrides.categoryV2?.id).filter(
    ([field, value]) => !field.endsWith(getScaleFieldName('')) && String(value ?? '') !== '',
  )
  return Object.fromEntries(answers)
}
