/*
 * Provides the Depop shipping method field as a row and a selection screen, both built on the
 * common dropdown. Both get their options from the same hook, which looks up the account's
 * providers and merges in the stored method. Picking a different carrier on the screen also clears
 * the parcel size, because sizes are looked up per carrier.
 */
import { useMemo } from 'react'
import { useFormContext } from 'react-hook-form'
import { useLookup } from '#/core/hooks/useLookup'
import { asText } from '#/core/text/asText'
import { DropdownField } from '#/forms/fields/dropdown/DropdownField'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'
import type { DepopExtras } from '#/marketplaces/adapters/depop/getUser'
import { getShippingPreferencesService } from '#/marketplaces/adapters/depop/shippingRequests'
import { useMarketplaceSession } from '#/marketplaces/connections/useMarketplaceSession'
import { isCarrier, shippingMethodOptions } from './shippingOptions'
import { shippingPaths } from './shippingPaths'

function useShippingProviders(name: string) {
  const extras = useMarketplaceSession<DepopExtras>('depop')?.extras
  const stored = asText(useFieldValue(name))
  // Without an auth token there is no lookup, and the options fall back to the stored carrier, if
  // there is one, and Other.
  const { answer, failure, isLoading } = useLookup(
    extras?.authToken ? () => getShippingPreferencesService(extras) : undefined,
    [extras?.authToken, extras?.countryCode],
  )
  // The stored method is a dependency because it shapes the list: it decides which value Other
  // carries.
  const options = useMemo(
    () => shippingMethodOptions(answer?.shipping_providers ?? [], stored),
    [answer, stored],
  )
  return { options, isLoading, helperText: failure }
}

function ShippingMethodRow(field: FieldProps) {
  const { options, isLoading } = useShippingProviders(field.name)
  return <DropdownField.View {...field} options={options} isLoading={isLoading} />
}

function ShippingMethodScreen(field: FieldProps) {
  const { getValues } = useFormContext()
  const write = useWriteField()

  // Compares the choice with the label's carrier, which useLabelTerms updates later. Were that
  // carrier updated first, the two would match and the old size would stay. Choosing other
  // shipping keeps the size, so returning to the same carrier finds it again.
  function dropOtherCarriersSize([option]: DropdownOption[]) {
    const method = asText(option?.value)
    if (isCarrier(method) && method !== getValues(shippingPaths.carrier)) write(shippingPaths.parcelSize, '')
  }

  return (
    <DropdownField.Screen
      {...field}
      {...useShippingProviders(field.name)}
      editable={false}
      onGetOptionSelected={dropOtherCarriersSize}
    />
  )
}

export const ShippingMethodField: IsolatedField<FieldProps> = {
  View: ShippingMethodRow,
  Screen: ShippingMethodScreen,
  hasKeyboard: () => false,
}
