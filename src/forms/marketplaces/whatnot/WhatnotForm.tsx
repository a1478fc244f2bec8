/*
 * Lays out the Whatnot form: item details, category, the category's properties, shipping and
 * pricing. The fixed field lists are built once at module level, while the pricing section builds
 * its own, as its rows depend on the chosen format. The category section also gets a notice that
 * asks the seller to confirm the category on Whatnot.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { marketplacePath } from '#/model/fieldPaths'
import { hazardousMaterialOptions } from '#/model/marketplaces/constants/whatnot'
import { PricingSection } from './PricingSection'

const common = commonFields('whatnot')
const { getMarketplaceSpecificName } = marketplacePath.whatnot

const CATEGORY_NOTICE =
  'We are working closely with the Whatnot team to improve the category transfer. For now, please confirm the category on your items once listed on Whatnot.'

/**
 * The quantity is made optional after its spread; placed before it, `required: false` could be
 * overwritten by the shared definition.
 */
const itemFields: FieldEntries = [
  { ...common.title, order: 2 },
  { ...common.description, order: 3 },
  {
    type: 'dropdown',
    order: 4,
    label: 'Hazmat in this Listing',
    name: getMarketplaceSpecificName('hazardousMaterial'),
    required: true,
    options: hazardousMaterialOptions,
  },
  { ...common.sku, order: 5 },
  { ...common.quantity, order: 6, required: false },
]

/**
 * Order 201 comes just before the 202 to 204 of the pricing rows, so the numbers agree with the
 * sequence of the sections below.
 */
const shippingFields: FieldEntries = [{ ...common.weight, order: 201 }]

export function WhatnotForm() {
  return (
    <>
      <BaseItemSectionForm title="Item Details" fieldsProps={itemFields} />
      <CategorySection marketplaceID="whatnot" infoText={CATEGORY_NOTICE} />
      <CategorySpecificsSection marketplaceID="whatnot" />
      <BaseItemSectionForm title="Shipping" fieldsProps={shippingFields} />
      <PricingSection />
    </>
  )
}
