import { asText } from '#/core/text/asText'
import { categoryAnswer } from '#/marketplaces/shared/categoryAnswers'
import { inMarketplaceCodes } from '#/marketplaces/shared/inMarketplaceCodes'
import type { Item } from '#/model/item/Item'
import { listingVintedOverride } from '#/model/selectors/marketplaceListings'

/** Without `brandId` the brand is the seller's own text. */
export type BrandDetails = { brand: string | null; brandId: number | null }

export type AssignedPhoto = { id: number | string; orientation: 0 }

type BodyParts = BrandDetails & { tempUuid: string; photos: AssignedPhoto[]; currency: string }

/** Null for what is unanswered or no number. */
export function getNumber(value: unknown): number | null {
  const number = value === '' ? Number.NaN : Number(value)
  return Number.isFinite(number) ? number : null
}

const numbersOf = (values: unknown[]) => values.flatMap((value) => getNumber(value) ?? [])

export function toListItem(item: Item, { tempUuid, photos, currency, brand, brandId }: BodyParts) {
  const values = listingVintedOverride(item)
  const { condition, primaryColor, secondaryColor } = inMarketplaceCodes('vinted', values)
  const categoryId = values.categoryV2?.id
  const specific = (name: string) => categoryAnswer(item.listings.vinted, categoryId, name)

  return {
    feedback_id: null,
    item: {
      temp_uuid: tempUuid,
      title: values.title ?? '',
      description: values.description ?? '',
      catalog_id: getNumber(categoryId),
      price: getNumber(values.price),
      assigned_photos: photos,
      id: null,
      currency,
      brand_id: brandId,
      brand,
      size_id: getNumber(specific('size')),
      isbn: asText(specific('isbn')).replaceAll('-', '') || null,
      is_unisex: specific('unisex_catalog') === 'true',
      status_id: getNumber(condition),
      video_game_rating_id: getNumber(specific('video_game_rating')),
      package_size_id: getNumber(specific('packageSizeId')),
      shipment_prices: { domestic: specific('domesticShippingPrice') || null, international: null },
      color_ids: numbersOf([primaryColor, secondaryColor]),
      measurement_length: getNumber(specific('length')),
      measurement_width: getNumber(specific('width')),
      item_attributes: ['material', 'video_game_platform']
        .map((code) => ({ code, ids: numbersOf([specific(code) ?? []].flat()) }))
        .filter(({ ids }) => ids.length > 0),
    },
  }
}
