/*
 * Draws the choice of address to ship from, a free shipping box if the address allows it, and any
 * problem in full below. What it shows comes in as props from `useShipFrom`, so it holds no state
 * and starts no lookup.
 */
import { Alert } from '#/components/messages/Alert'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import type { FieldEntry } from '#/forms/fieldKinds'
import { lookedUpChoice } from '#/forms/fields/dropdown/lookedUpChoice'
import { LookupFailure } from '#/forms/frame/LoadFailure'
import { SHIPPING_PATHS } from './shippingPaths'
import type { ShipFrom } from './useShipFrom'

const freeShippingField: FieldEntry = {
  type: 'checkbox',
  order: 211,
  label: 'Offer Free Shipping',
  name: SHIPPING_PATHS.freeShipping,
  helperText:
    'Cover the cost of shipping and attract more buyers with a Free Shipping badge on your listing.',
}

export function ShipFromSection({ isConnected, addresses, objection, offersFreeShipping }: ShipFrom) {
  // Built on each render because its choices come from the lookup. The keys after the spread win
  // over any that it carries.
  const addressField: FieldEntry = {
    ...lookedUpChoice(addresses, 'Saved address'),
    order: 210,
    label: 'Shipping From',
    name: SHIPPING_PATHS.address,
    helperText: "Shipping options vary depending on the address you're sending your item from.",
  }
  // The row has room for only the first words of an objection.
  const problem = isConnected ? objection : errorMessagesDict.marketplace.notLogin

  // A seller who is not connected sees the login message in place of any objection.
  // `offersFreeShipping` is undefined until an address is matched, which hides the box just as
  // `false` does.
  return (
    <>
      <BaseItemSectionForm
        title="Shipping"
        fieldsProps={[addressField, offersFreeShipping && freeShippingField]}
      />
      {problem ? <Alert error text={problem} /> : null}
      <LookupFailure of={addresses} />
    </>
  )
}
