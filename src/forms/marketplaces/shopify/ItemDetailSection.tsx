import { textFieldOf } from '#/core/errors/clientErrors'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { asArray, fromOptions } from '#/forms/fields/dropdown/storedChoice'
import { marketplacePath } from '#/model/fieldPaths'
import { LOCATION, useShopifyCollections, useShopifyLocations } from './storeLookUps'

const common = commonFields('shopify')
const { getOverrideName, getMarketplaceSpecificName } = marketplacePath.shopify

// Both rows tell of a stored choice also while the store has not answered: an empty row would say there is none.
const collectionTitles = (stored: unknown) =>
  asArray(stored)
    .map((collection) => textFieldOf(collection, 'label'))
    .join(', ')

export function ItemDetailSection() {
  const collections = useShopifyCollections()
  const locations = useShopifyLocations()
  const locationName = (stored: unknown) =>
    stored ? (fromOptions(stored, locations)?.label ?? 'Saved location') : ''

  return (
    <BaseItemSectionForm
      title="Item Details"
      fieldsProps={[
        { ...common.title, order: 2 },
        { ...common.description, order: 3, required: false },
        { ...common.brand, order: 4, label: 'Vendor', allowCustom: true },
        {
          type: 'dropdown',
          order: 5,
          label: 'Collections',
          name: getMarketplaceSpecificName('collections'),
          options: collections,
          multiple: true,
          selectAsObject: true,
          formatViewValue: collectionTitles,
          helperText: 'Missing a collection? Please open Tralix in a new tab',
        },
        { type: 'tags', order: 6, label: 'Tags', name: getOverrideName('tags'), marketplace: 'shopify' },
        {
          type: 'dropdown',
          order: 7,
          label: 'Location',
          name: LOCATION,
          required: true,
          options: locations,
          formatViewValue: locationName,
        },
        { ...common.quantity, order: 8 },
      ]}
    />
  )
}
