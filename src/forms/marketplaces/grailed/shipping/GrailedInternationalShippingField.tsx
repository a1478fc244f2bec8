/*
 * Lets the seller edit one shipping region, held in the form as `enabled` and `amount` under the
 * field's name. A summary row shows the state, and a separate screen has the checkbox and the
 * cost. Both read the same two paths from the form, so neither needs to pass anything to the
 * other.
 */
import { Container } from '#/components/BaseElements/Container'
import { numberMinZero } from '#/core/forms/typingFilters'
import { getUserCurrency } from '#/core/i18n/getUserCurrency'
import { formatCurrency } from '#/core/numbers/formatCurrency'
import { toNumber } from '#/core/numbers/toNumber'
import { useCountryCode } from '#/core/session/useCountryCode'
import { FormCheckbox } from '#/forms/fields/checkbox/FormCheckbox'
import { FormTextInput } from '#/forms/fields/text/FormTextInput'
import { FieldRow } from '#/forms/frame/FieldRow'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { LabelledInput } from '#/forms/frame/LabelledInput'
import { useFieldValue } from '#/forms/values/useFieldValue'

const COST = 'Shipping Cost'

function RegionRow(field: FieldProps) {
  const currencySymbol = getUserCurrency(useCountryCode())
  const isEnabled = useFieldValue(`${field.name}.enabled`)
  // The fallback of 0 gives an enabled region without a usable amount a price to format. A
  // disabled region shows 'No', whatever amount is stored.
  const amount = toNumber(useFieldValue(`${field.name}.amount`), 0)
  return (
    <FieldRow field={field} text={isEnabled ? `Yes / ${formatCurrency(amount, { currencySymbol })}` : 'No'} />
  )
}

function RegionScreen({ name, label }: FieldProps) {
  const currencySymbol = getUserCurrency(useCountryCode())
  // Unticking the region makes the cost optional and read-only, but nothing here erases it, so the
  // old amount is there again when the region is ticked once more.
  const isEnabled = Boolean(useFieldValue(`${name}.enabled`))
  const amount = `${name}.amount`

  return (
    <Container scrollable fill gap="x4" paddingB="x4">
      <FormCheckbox name={`${name}.enabled`} label={label} />
      <LabelledInput name={amount} label={COST} required={isEnabled}>
        <FormTextInput
          name={amount}
          accessibilityLabel={COST}
          editable={isEnabled}
          keyboardType="numeric"
          prefix={currencySymbol}
          transform={numberMinZero}
        />
      </LabelledInput>
    </Container>
  )
}

/** Whether the item ships to a region, and at what price. */
export const GrailedInternationalShippingField: IsolatedField<FieldProps> = {
  View: RegionRow,
  Screen: RegionScreen,
}
