/*
 * Defines the form field for Poshmark's shipping discount: a row that shows the chosen discount
 * and a screen for choosing another. Both get their options through useDiscountShipping, whose
 * source follows the listing price and is undefined without a session.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { DropdownField } from '#/forms/fields/dropdown/DropdownField'
import { fromOptions } from '#/forms/fields/dropdown/storedChoice'
import { useStoredOptions } from '#/forms/fields/dropdown/useStoredOptions'
import { FieldRow } from '#/forms/frame/FieldRow'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useDiscountShipping } from './useDiscountShipping'

function DiscountRow(field: FieldProps) {
  const stored = useFieldValue(field.name)
  // The form holds only the stored value, so the label has to be found among the options known for
  // it.
  const { known, isLoading } = useStoredOptions(useDiscountShipping(), stored)
  // Only Poshmark can name a discount. An empty row would hide one that costs the seller money.
  const text = fromOptions(stored, known)?.label ?? (stored ? 'Saved discount' : '')
  return <FieldRow field={field} text={text} isLoading={isLoading} />
}

/**
 * Without a source there is nothing to choose from, and the helper text gives the reason instead.
 */
function DiscountScreen(field: FieldProps) {
  const discounts = useDiscountShipping()
  return (
    <DropdownField.Screen
      {...field}
      editable={false}
      asyncOptionCallback={discounts}
      helperText={discounts ? undefined : errorMessagesDict.poshmark.shippingDiscount}
    />
  )
}

export const DiscountShippingField: IsolatedField<FieldProps> = {
  View: DiscountRow,
  Screen: DiscountScreen,
  // The value is picked and not typed, in line with editable={false} on the screen.
  hasKeyboard: () => false,
}
