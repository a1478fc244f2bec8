/*
 * Lays out the Vinted form: item details, category, the category's own properties, then pricing.
 * The property section gets a Vinted renderer, because some properties need rows of their own.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { PricingSection } from './PricingSection'
import { VintedSpecificsRenderer } from './VintedSpecificsRenderer'

const common = commonFields('vinted')

/**
 * `required: false` has to follow the spread to win over the shared definition of the quantity.
 */
const detailFields: FieldEntries = [
  { ...common.title, order: 2 },
  { ...common.description, order: 3 },
  { ...common.quantity, order: 6, required: false },
]

export function VintedForm() {
  return (
    <>
      <BaseItemSectionForm title="Item Details" fieldsProps={detailFields} />
      <CategorySection marketplaceID="vinted" />
      <CategorySpecificsSection marketplaceID="vinted" CustomPropertyRenderer={VintedSpecificsRenderer} />
      <PricingSection />
    </>
  )
}
