/*
 * Renders the condition, delivery method and location rows of a Facebook listing. The stored
 * shipping option decides which delivery methods are offered, while the row's text is looked up in
 * the full list.
 */
import type { Place } from '#/core/places/getLocations'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { marketplacePath } from '#/model/fieldPaths'
import { facebookConditions } from '#/model/taxonomy/conditions/facebook'

const { getMarketplaceSpecificName } = marketplacePath.facebook

/**
 * Facebook's own id is what gets stored, not the label.
 */
const CONDITIONS = facebookConditions.map(({ label, marketplaceId }) => ({ label, value: marketplaceId }))

/**
 * Kept apart because it is both the whole list for a seller who cannot ship and the last entry of
 * the full one.
 */
const LOCAL_ONLY = [{ value: 'local_only', label: 'Local pickup only' }]

const DELIVERY_METHODS = [
  { value: 'shipping_and_local', label: 'Shipping & local pickup' },
  { value: 'shipping_only', label: 'Shipping only' },
  ...LOCAL_ONLY,
]

/** A stored method shows even when it is not on offer: it is what "List" would send. */
const deliveryLabel = (stored: unknown) => DELIVERY_METHODS.find(({ value }) => value === stored)?.label ?? ''

/**
 * Renames the coordinates to the "lat" and "lng" of the stored record. The id goes under objectID,
 * the part that the location row's name points to.
 */
const toLocation = ({ id, latitude, longitude }: Place) => ({
  objectID: id,
  _geoloc: { lat: latitude, lng: longitude },
})

export function ConditionAndDeliverySection() {
  // No row writes it: it comes from the seller's defaults or the web app.
  const shippingOption = useFieldValue(getMarketplaceSpecificName('shippingOption'))
  // Anything else, including no value, leaves local pickup alone on offer. A stored
  // "shipping_only" then still reads "Shipping only" in the row, though the list no longer has it.
  const canShip = shippingOption === 'own_label' || shippingOption === 'prepaid_label'

  return (
    <BaseItemSectionForm
      title="Condition & Delivery"
      fieldsProps={[
        { ...commonFields('facebook').condition, order: 101, options: CONDITIONS },
        {
          type: 'dropdown',
          order: 102,
          label: 'Delivery Method',
          name: getMarketplaceSpecificName('deliveryMethod'),
          options: canShip ? DELIVERY_METHODS : LOCAL_ONLY,
          formatViewValue: deliveryLabel,
          required: true,
        },
        {
          type: 'place',
          order: 103,
          label: 'Location',
          name: getMarketplaceSpecificName('location.objectID'),
          toRecord: toLocation,
          required: true,
        },
      ]}
    />
  )
}
