/*
 * Draws one row for each shipping region and, when the seller gets no label, insists that at least
 * one region is enabled. Each row keeps its values under the regions path, by the region's own
 * key. One message serves both as the visible notice and as the objection to the regions field.
 */
import { Alert } from '#/components/messages/Alert'
import { fieldOf } from '#/core/errors/clientErrors'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useObjection } from '#/forms/values/useObjection'
import { allShippingRegions, shippingCountries } from '#/model/initial/shippingCountries'
import { SHIPPING_PATHS } from './shippingPaths'

/** Without Grailed's label the seller prices the United States too, and must ship somewhere. */
export function ShippingRegionsSection({ shipsWithoutLabel }: { shipsWithoutLabel: boolean }) {
  const stored = useFieldValue(SHIPPING_PATHS.regions)
  const regions = shipsWithoutLabel ? allShippingRegions : shippingCountries
  // With a label, or in the older layout, the check is skipped and shipping to no region raises no
  // objection here.
  const shipsNowhere =
    shipsWithoutLabel && !regions.some(({ value }) => fieldOf(fieldOf(stored, value), 'enabled'))
  const objection = shipsNowhere ? errorMessagesDict.grailed.internationalShippingRequired : undefined
  // Called on every render, with undefined when nothing is wrong, since a hook must not be called
  // conditionally.
  useObjection(SHIPPING_PATHS.regions, objection)

  return (
    <BaseItemSectionForm
      title="Shipping Regions"
      notice={objection && <Alert error text={objection} />}
      fieldsProps={regions.map(({ value, label }, index) => ({
        type: 'grailed.international',
        order: 220 + index,
        label,
        name: `${SHIPPING_PATHS.regions}.${value}`,
      }))}
    />
  )
}
