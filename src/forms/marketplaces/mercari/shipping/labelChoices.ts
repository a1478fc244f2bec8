import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import { findShippingClass } from '#/model/shipping/shippingCarriers'
import {
  classesFor,
  displayValue,
  firstOfEachType,
  type Parcel,
  type ShippingLabel,
  takes,
} from '#/model/shipping/shippingClassChoice'

const toOption = (label: ShippingLabel): DropdownOption => ({
  value: String(label.id),
  label: displayValue(label),
})

/** The choices by the table, for when Mercari's own list is not at hand. */
export const getShippingCarrierItems = (parcel: Parcel) => firstOfEachType(classesFor(parcel)).map(toOption)

/** What a stored label stands for now; nothing when it is of no use for this parcel. */
function judge(stored: string, parcel: Parcel, live?: readonly ShippingLabel[]): DropdownOption | undefined {
  if (live?.length) return live.map(toOption).find(({ value }) => value === stored)

  const known = findShippingClass(stored)
  // Mercari renumbers its classes, so one that the table lacks may well be good.
  if (!known) return { value: stored, label: `Saved label (${stored})` }
  if (live) return { ...toOption(known), value: stored }
  return takes(known, parcel) ? toOption(known) : undefined
}

/**
 * The labels to choose from, by Mercari's `live` list for this parcel or else by the table, and the one
 * that the listing is to hold. A label that stays is always among the options.
 */
export function labelChoices(stored: string, parcel: Parcel, live?: readonly ShippingLabel[]) {
  const offered = live ? firstOfEachType(live).map(toOption) : getShippingCarrierItems(parcel)
  const kept = stored ? judge(stored, parcel, live) : undefined
  const isExtra = kept && !offered.some(({ value }) => value === kept.value)
  return { options: isExtra ? [kept, ...offered] : offered, value: kept?.value ?? '' }
}
