import { compact } from 'es-toolkit'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import { customOption } from '#/forms/fields/dropdown/storedChoice'
import type { Address, ParcelSize, ShippingProvider } from '#/marketplaces/adapters/depop/wire/account'
import { isOtherShippingMethod } from '#/model/shipping/depopShippingMethods'

export const OWN_SHIPPING = 'own'

export const isCarrier = (method: string) => method !== '' && !isOtherShippingMethod(method)

/**
 * Depop's providers as options. A dropdown drops a stored value that is not on offer, so "Other" takes whichever
 * of its two values is stored, and a stored carrier stands by itself while Depop has named none.
 */
export function shippingMethodOptions(providers: ShippingProvider[], stored: string): DropdownOption[] {
  const other = { label: 'Other', value: isOtherShippingMethod(stored) ? stored : OWN_SHIPPING }
  if (providers.length === 0) return isCarrier(stored) ? [customOption(stored), other] : [other]

  const options = providers.map(({ id, name, title, subtitle, drop_off_info }) => ({
    label: drop_off_info ? `${title} (via ${name})` : other.label,
    value: isOtherShippingMethod(id) && isOtherShippingMethod(stored) ? stored : id,
    helper: subtitle,
  }))
  const lacksStored = isOtherShippingMethod(stored) && !options.some(({ value }) => value === stored)
  return lacksStored ? [...options, other] : options
}

const joined = (parts: unknown[]) => compact(parts).join(', ')

export const addressProvidersToOptions = (addresses: Address[]): DropdownOption[] =>
  addresses.map(({ id, name, address, city, postalCode, state, country }) => ({
    label: joined([name, address, city, postalCode, state, country]),
    value: id,
  }))

export const shippingSizeProvidersToOptions = (sizes: ParcelSize[]): DropdownOption[] =>
  sizes.map(({ id, title, subtitle, maxWeight, cost }) => ({
    label: title,
    value: id,
    helper: joined([subtitle, maxWeight, cost?.amount, cost?.currency]),
  }))
