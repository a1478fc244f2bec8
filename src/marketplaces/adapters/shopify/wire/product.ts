import { toNumber } from '#/core/numbers/toNumber'
import type { Item } from '#/model/item/Item'
import { tagsByMarketplace } from '#/model/marketplaces/tagsByMarketplace'

type ProductParts = { locationId?: string; isMultiQuantity: boolean }

/** The product with its one variant. What is undefined is not sent. */
export function fromTralixItems(item: Item, { locationId, isMultiQuantity }: ProductParts) {
  const { overrides, marketplaceSpecifics: specifics } = item.listings.shopify
  const tags = tagsByMarketplace('shopify', overrides.tags)
  const categoryId = overrides.categoryV2?.id
  const availableQuantity = isMultiQuantity && overrides.quantity ? toNumber(overrides.quantity, 1) : 1

  return {
    title: overrides.title ?? '',
    descriptionHtml: (overrides.description ?? '').replace(/\r\n?|\n/g, '<br>'),
    tags: tags.length > 0 ? tags : undefined,
    standardProductType: categoryId
      ? { productTaxonomyNodeId: `gid://shopify/ProductTaxonomyNode/${categoryId}` }
      : undefined,
    customProductType: specifics.customProductType,
    collectionsToJoin: specifics.collections?.map(({ value }) => value) ?? [],
    vendor: overrides.brand,
    variants: [
      {
        inventoryItem: { cost: overrides.cost || null, tracked: true },
        inventoryPolicy: 'DENY',
        price: overrides.price ?? '',
        barcode: specifics.barcode,
        compareAtPrice: specifics.comparePrice || null,
        sku: overrides.sku,
        requiresShipping: true,
        weight: toNumber(specifics.shipping?.weight, 0),
        weightUnit: specifics.shipping?.weightUnit || 'POUNDS',
        inventoryQuantities: [{ availableQuantity, locationId }],
        taxable: specifics.chargeTaxes,
      },
    ],
    workflow: 'product-details-create',
    status: 'ACTIVE',
  }
}
