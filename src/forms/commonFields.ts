/*
 * Builds the field entries that marketplace forms share, bound to one marketplace's override paths
 * and length limits. The result is plain data: a form spreads an entry into its own table, and a
 * row is drawn only when that table is rendered.
 */
import { marketplacePath } from '#/model/fieldPaths'
import { lookUp } from '#/model/lookUp'
import { MAX_DESCRIPTION_LENGTH, MAX_TITLE_LENGTH } from '#/model/marketplaces/limits'
import { isMqSupportedMarketplace, type Marketplace } from '#/model/marketplaces/marketplaces'
import type { FieldEntry } from './fieldKinds'

/**
 * The const assertion keeps `type` the literal "text"; widened to string, entries that spread this
 * would no longer match a `FieldEntry`.
 */
export const money = { type: 'text', currency: true } as const

/** For a marketplace that knows no cents. */
export const wholeMoney = { ...money, decimals: 0 } as const

/**
 * The entries that most marketplace forms have, with that marketplace's paths and limits. A form adds
 * the place and what it has its own way: `{ ...common.weight, order: 204, required: true }`.
 */
export function commonFields(marketplaceID: Marketplace) {
  // Taken off its object and called bare, so `getOverrideName` must not depend on `this`.
  const own = marketplacePath[marketplaceID].getOverrideName
  const longText = { type: 'text', required: true, multiline: true } as const

  // `satisfies` checks each entry against its kind yet keeps its exact type, so `common.weight` is
  // still known as a weight entry when spread. Later keys win in a spread: `{ ...common.colors,
  // options }` replaces the empty list.
  return {
    title: {
      ...longText,
      label: 'Title',
      name: own('title'),
      maxLength: lookUp(MAX_TITLE_LENGTH, marketplaceID),
    },
    description: {
      ...longText,
      label: 'Description',
      name: own('description'),
      maxLength: lookUp(MAX_DESCRIPTION_LENGTH, marketplaceID),
    },
    brand: { type: 'brand', label: 'Brand', name: own('brand'), marketplaceID },
    condition: { type: 'dropdown', label: 'Condition', name: own('condition'), required: true },
    colors: {
      type: 'colors',
      name: own('primaryColor'),
      secondaryColorName: own('secondaryColor'),
      options: [],
    },
    tags: { type: 'tags', label: 'Tags', name: own('tags'), marketplace: marketplaceID },
    price: { ...money, label: 'Listing Price', name: own('price'), required: true },
    sku: { type: 'text', label: 'SKU', name: own('sku') },
    quantity: {
      type: 'quantity',
      label: 'Quantity',
      name: own('quantity'),
      required: true,
      marketplaceID,
      allowMultiQuantity: isMqSupportedMarketplace(marketplaceID),
    },
    weight: { type: 'weight', label: 'Package Weight', name: own('weight') },
    dimensions: { type: 'dimensions', label: 'Package Dimensions', name: own('dimensions') },
  } satisfies Record<string, FieldEntry>
}
