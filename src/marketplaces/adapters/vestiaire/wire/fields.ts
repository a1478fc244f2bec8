import { categoryAnswers } from '#/marketplaces/shared/categoryAnswers'
import { inMarketplaceCodes } from '#/marketplaces/shared/inMarketplaceCodes'
import type { Item } from '#/model/item/Item'
import { lookUp } from '#/model/lookUp'
import { roundPrice } from '#/model/roundPrice'
import { listingVestiaireOverride } from '#/model/selectors/marketplaceListings'

export type DraftFields = Record<string, unknown>

const FROM_A_SHOP = '1'

/** The category's field "size_unit" holds the size, and its scale is the unit. */
const RENAMED = { size_unit: 'size', size_unit_scale: 'size_unit' }

/** What a draft is told of an item, apart from its photos. */
export function toDraftFields(item: Item): { description: DraftFields; others: DraftFields } {
  const values = listingVestiaireOverride(item)
  const listing = item.listings.vestiaire
  const own = listing.marketplaceSpecifics
  const specifics = categoryAnswers(listing, values.categoryV2?.id).map(([field, value]) => [
    `preduct_${lookUp(RENAMED, field) ?? field}`,
    value,
  ])

  return {
    // Vestiaire decodes it once more than the rest of the query.
    description: { preduct_description: encodeURIComponent(values.description ?? '') },
    others: {
      preduct_purchase_place: own.origin,
      preduct_purchase_place_detail: own.origin === FROM_A_SHOP && own.originDetails,
      preduct_vintage: own.vintage ? '1' : '0',
      preduct_serial_number: own.serialNumber,
      preduct_purchase_year: own.yearOfPurchase,
      preduct_condition: inMarketplaceCodes('vestiaire', values).condition,
      preduct_currency: own.currency,
      preduct_pvp: Number(roundPrice(values.price)),
      ...Object.fromEntries(specifics),
    },
  }
}

/** Empty values are not sent. Lists stand in the address itself, because their brackets must stay as they are. */
export function normalizeUpdateValues(all: DraftFields) {
  const given = Object.entries(all).filter(([, value]) => value)
  return {
    fields: Object.fromEntries(given.filter(([, value]) => !Array.isArray(value))),
    fieldsInQueryString: given
      .flatMap(([name, value]) =>
        Array.isArray(value) ? value.map((element) => `${name}[]=${encodeURIComponent(element)}`) : [],
      )
      .join('&'),
  }
}
