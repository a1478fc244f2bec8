/*
 * Draws the main item fields of a Shopify listing, with collections and locations offered from the
 * connected store. Both look-ups give an empty list until the store has answered, so the section
 * appears at once and has to show stored choices without their options.
 */
import { textFieldOf } from '#/core/errors/clientErrors'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { asArray } from '#/forms/fields/dropdown/storedChoice'
import { marketplacePath } from '#/model/fieldPaths'
import { LOCATION, useShopifyCollections, useShopifyLocations } from './storeLookUps'

const common = commonFields('shopify')
const { getMarketplaceSpecificName } = marketplacePath.shopify

/** The stored records name themselves, also while the store has not answered. */
const collectionTitles = (stored: unknown) =>
  asArray(stored)
    .map((collection) => textFieldOf(collection, 'label'))
    .join(', ')

export function ItemDetailSection() {
  const collections = useShopifyCollections()
  // This call also writes to the form: if the store has exactly one location, its value goes into
  // the required field without the seller choosing it.
  const locations = useShopifyLocations()

  // Collections are stored as whole records, which lets collectionTitles read their labels from
  // the value alone. A location is stored as a bare identifier, hence the savedLabel for it.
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
        { ...common.tags, order: 6 },
        {
          type: 'dropdown',
          order: 7,
          label: 'Location',
          name: LOCATION,
          required: true,
          options: locations,
          savedLabel: 'Saved location',
        },
        { ...common.quantity, order: 8 },
      ]}
    />
  )
}
