import { asText } from '#/core/text/asText'
import type { MultipartPart } from '#/marketplaces/files/FileTransfer'
import { categoryAnswer } from '#/marketplaces/shared/categoryAnswers'
import { inMarketplaceCodes } from '#/marketplaces/shared/inMarketplaceCodes'
import type { Item } from '#/model/item/Item'
import type { KidizenSpecifics } from '#/model/item/MarketplaceSpecifics'
import { listingKidizenOverride } from '#/model/selectors/marketplaceListings'
import { poundsOuncesToOunces } from '#/model/shipping/weightConversions'
import { isRecord } from '#/model/storedValues'
import { KidizenListingValidationError } from '../errors'

function missing(field: string): never {
  throw new KidizenListingValidationError(`${field} is a required field`)
}

/** The item as the site's own form holds it. What is undefined is not sent. */
export function normalize(item: Item) {
  const specifics = item.listings.kidizen?.marketplaceSpecifics
  if (!specifics) throw new KidizenListingValidationError()
  const values = listingKidizenOverride(item)
  const categoryId = values.categoryV2?.id || missing('Category')
  const [category_id, subcategory_id] = String(categoryId).split('&')
  // Stored as "size:M".
  const specific = (name: string) =>
    asText(categoryAnswer(item.listings.kidizen, categoryId, name))
      .split(':')
      .at(-1)
  const size = specific('size') || missing('Size')
  const gender = specific('gender') || missing('Gender')

  return {
    title: values.title,
    category_id,
    subcategory_id,
    gender,
    brand_id: values.brand || undefined,
    variants: { [size]: 1 },
    condition: inMarketplaceCodes('kidizen', values).condition,
    description: values.description,
    estimated_weight_oz: poundsOuncesToOunces(values.weight),
    list_price: values.price,
    can_be_purchased_alone: specifics.canBePurchasedAlone ? '0' : '1',
    excluded_from_discount: specifics.excludedFromDiscount ? '1' : '0',
    return_address: toReturnAddress(specifics.returnAddress),
  }
}

/** All of it, or nothing. */
function toReturnAddress(stored: KidizenSpecifics['returnAddress']) {
  const { fullName, address, city, state, zipcode } = stored ?? {}
  const lines = { full_name: fullName, address, city, state, zipcode }
  return Object.values(lines).every(Boolean) ? lines : undefined
}

/** One part for each value, named by the keys that lead to it: `item[variants][7.5]`. */
export function objectToMultipartData(name: string, value: unknown): MultipartPart[] {
  if (!isRecord(value)) return value == null ? [] : [{ name, data: String(value) }]
  return Object.entries(value).flatMap(([key, inner]) => objectToMultipartData(`${name}[${key}]`, inner))
}
