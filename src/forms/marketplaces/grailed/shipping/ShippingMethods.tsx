/*
 * Lets the seller choose a shipping method and draws the fields that go with it: package size and
 * signature for Grailed's label, or a price for her own shipping. The method is read back from the
 * form, so picking another one redraws the section with other fields.
 */
import { useLookup } from '#/core/hooks/useLookup'
import { asText } from '#/core/text/asText'
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { money } from '#/forms/commonFields'
import type { FieldEntry } from '#/forms/fieldKinds'
import { lookedUpChoice } from '#/forms/fields/dropdown/lookedUpChoice'
import { LookupFailure } from '#/forms/frame/LoadFailure'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { getShippingLabelTypesService } from '#/marketplaces/adapters/grailed/shippingRequests'
import { useMarketplaceSession } from '#/marketplaces/connections/useMarketplaceSession'
import { lookUp } from '#/model/lookUp'
import { type SHIPPING_METHOD_CHOICES, SHIPPING_METHOD_OPTIONS } from '#/model/marketplaces/constants/grailed'
import { SHIPPING_PATHS } from './shippingPaths'

const methodField: FieldEntry = {
  type: 'dropdown',
  order: 212,
  label: 'Shipping Method',
  name: SHIPPING_PATHS.method,
  options: SHIPPING_METHOD_OPTIONS,
  required: true,
}

/**
 * Shares order 213 with the price of own shipping. The two belong to different methods, so they
 * are not drawn together.
 */
const signatureField: FieldEntry = {
  type: 'checkbox',
  order: 213,
  label: 'Add Signature Confirmation +$3',
  name: SHIPPING_PATHS.signatureConfirmation,
}

const ownShippingField: FieldEntry = {
  ...money,
  order: 213,
  label: 'My Own Shipping: USA',
  name: SHIPPING_PATHS.domesticAmount,

  required: true,
}

export function ShippingMethods() {
  const session = useMarketplaceSession('grailed')
  // Without a session the first argument is falsy instead of a function, so there is no request to
  // make.
  const labelTypes = useLookup(session && (() => getShippingLabelTypesService(session)), session)
  const method = asText(useFieldValue(SHIPPING_PATHS.method))

  // Keyed by the method choices, so a choice added to the constants fails to compile until its
  // fields are listed here.
  const fieldsByMethod: Record<keyof typeof SHIPPING_METHOD_CHOICES, FieldEntries> = {
    grailed_label: [
      {
        ...lookedUpChoice(labelTypes, 'Saved size'),
        order: 212,
        label: 'Package size',
        name: SHIPPING_PATHS.label,
      },
      signatureField,
    ],
    my_own: [ownShippingField],
  }

  // A method without an entry in the table leaves just the method dropdown. The label types are
  // requested before any method is chosen, so a failure is held back until there is one.
  return (
    <>
      <BaseItemSectionForm fieldsProps={[methodField, ...(lookUp(fieldsByMethod, method) ?? [])]} />
      {method ? <LookupFailure of={labelTypes} /> : null}
    </>
  )
}
