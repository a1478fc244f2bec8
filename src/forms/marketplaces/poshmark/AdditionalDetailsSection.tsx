/*
 * Declares the fields that only the seller sees on a Poshmark listing and draws them as one
 * section.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields, wholeMoney } from '#/forms/commonFields'
import { marketplacePath } from '#/model/fieldPaths'

const { getMarketplaceSpecificName } = marketplacePath.poshmark

/**
 * The orders carry on from 200 to 202 in the pricing section. Shared settings are spread first, so
 * the label and name after them win.
 */
const privateFields: FieldEntries = [
  { ...commonFields('poshmark').sku, order: 203 },
  { ...wholeMoney, order: 204, label: 'Cost Price', name: getMarketplaceSpecificName('costPriceAmount') },
  {
    type: 'text',
    order: 205,
    label: 'Other Info',
    name: getMarketplaceSpecificName('otherInfo'),
    multiline: true,
  },
]

export function AdditionalDetailsSection() {
  return <BaseItemSectionForm title="Additional Details (Private)" fieldsProps={privateFields} />
}
