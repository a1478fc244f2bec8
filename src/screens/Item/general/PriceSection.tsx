/*
 * Renders the listing price and cost fields, and words the hint under the cost by the quantity
 * that the form holds at the moment.
 */
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { asText } from '#/core/text/asText'
import { FormField } from '#/forms/FormField'
import { FormSection } from '#/forms/frame/FormSection'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { isMultiQuantity } from '#/model/selectors/quantities'

const COST_HINT = 'Enter the price you paid on this item.'
const COST_PER_UNIT_HINT = `${COST_HINT} For multi quantity items add the cost per unit.`

export function PriceSection() {
  const quantity = asText(useFieldValue('generalDetails.quantity'))
  // The flag hook stands on the left of the && so that it runs on every render. With the flag off,
  // isMultiQuantity is not asked and the plain hint shows whatever the quantity.
  const hasSeveralUnits = useIsFlagEnabled('MULTI_QUANTITY_ITEMS') && isMultiQuantity(quantity)

  return (
    <FormSection title="Price">
      <FormField
        type="text"
        order={202}
        label="Listing Price"
        name="generalDetails.price"
        required
        currency
      />
      <FormField
        type="text"
        order={203}
        label="Cost of Goods"
        name="generalDetails.cost"
        required
        currency
        helperText={hasSeveralUnits ? COST_PER_UNIT_HINT : COST_HINT}
      />
    </FormSection>
  )
}
