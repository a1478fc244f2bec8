/*
 * Renders the item details of an Etsy listing in three blocks. Classification sits in the middle
 * because its rows carry the orders 8 to 10, between 2 to 6 above and 11 to 14 below.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { useColorFields } from '#/forms/fields/colors/useColorFields'
import { marketplacePath } from '#/model/fieldPaths'
import { etsyColors } from '#/model/taxonomy/etsyColors'
import { Classification } from './Classification'

const specific = marketplacePath.etsy.getMarketplaceSpecificName
const common = commonFields('etsy')

/**
 * These rows depend on nothing from a render, so they are built once.
 */
const listingFields: FieldEntries = [
  { type: 'tags', order: 11, label: 'Tags', name: specific('tags'), marketplace: 'etsy' },
  { type: 'materials', order: 12, label: 'Materials', name: specific('materials'), marketplace: 'etsy' },
  {
    type: 'etsy.listingType',
    order: 13,
    label: 'Listing Type',
    name: specific('listingType'),
    required: true,
  },
  { ...common.quantity, order: 14 },
]

export function EtsyItemDetailsForm() {
  // The color rows come from a hook, which is why the first block is put together inside the
  // component.
  const colors = useColorFields('etsy', etsyColors)

  return (
    <>
      <BaseItemSectionForm
        title="Item Details"
        fieldsProps={[
          { ...common.title, order: 2 },
          { ...common.description, order: 3 },
          { ...colors.primary, order: 4 },
          { ...colors.secondary, order: 5 },
          { ...common.sku, order: 6 },
        ]}
      />
      <Classification />
      <BaseItemSectionForm fieldsProps={listingFields} />
    </>
  )
}
