/*
 * Draws the Depop shipping section, whose middle rows depend on the chosen method. Another
 * shipping method asks for a national price, while a carrier brings in the label rows for address
 * and parcel size. An empty method is filled with own shipping after the first render.
 */
import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import type { Place } from '#/core/places/getLocations'
import { asText } from '#/core/text/asText'
import { money } from '#/forms/commonFields'
import { FormField } from '#/forms/FormField'
import { FormSection } from '#/forms/frame/FormSection'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'
import type { DepopSpecifics } from '#/model/item/MarketplaceSpecifics'
import { isOtherShippingMethod } from '#/model/shipping/depopShippingMethods'
import { ShippingLabel } from './ShippingLabel'
import { isCarrier, OWN_SHIPPING } from './shippingOptions'
import { shippingPaths } from './shippingPaths'

/**
 * Renames latitude and longitude to the geoLat and geoLng of the Depop location record and keeps
 * the other place properties as they are.
 */
const toLocation = ({ latitude, longitude, ...place }: Place) =>
  ({ ...place, geoLat: latitude, geoLng: longitude }) satisfies DepopSpecifics['location']

export function DepopShippingSection() {
  // Watched rather than read once, so that choosing another method swaps the rows below. The price
  // and the label rows exclude each other, because isCarrier rejects the other shipping methods;
  // both can therefore start at order 203.
  const method = asText(useFieldValue(shippingPaths.method))
  useDefaultMethod()

  return (
    <FormSection title="Shipping">
      <FormField
        type="place"
        order={201}
        label="Location"
        name={shippingPaths.location}
        required
        toRecord={toLocation}
        helperText="Please select your location"
      />
      <FormField
        type="depop.shippingMethod"
        order={202}
        label="Domestic Shipping"
        name={shippingPaths.method}
        required
      />
      {isOtherShippingMethod(method) && (
        <FormField {...money} order={203} label="Shipping Price" name={shippingPaths.nationalCost} required />
      )}
      {isCarrier(method) && <ShippingLabel carrier={method} />}
      <FormField {...money} order={206} label="Worldwide Shipping" name={shippingPaths.internationalCost} />
    </FormSection>
  )
}

function useDefaultMethod() {
  const { getValues } = useFormContext()
  const write = useWriteField()
  // Writes in an effect, not while rendering, and only when no method is stored, so a saved
  // carrier survives opening the form.
  useEffect(() => {
    if (!getValues(shippingPaths.method)) write(shippingPaths.method, OWN_SHIPPING)
  }, [getValues, write])
}
