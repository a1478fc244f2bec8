/*
 * Draws the return address, the package weight and a suggested shipping cost. The suggestion is
 * worked out from the weight in the form at each render, and is shown without being stored.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { getUserCurrency } from '#/core/i18n/getUserCurrency'
import { formatCurrency } from '#/core/numbers/formatCurrency'
import { useCountryCode } from '#/core/session/useCountryCode'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { suggestShipping } from './suggestShipping'
import { useReturnAddressFields } from './useReturnAddressFields'

const { weight } = commonFields('kidizen')

export function ShippingSection() {
  return (
    <>
      <BaseItemSectionForm title="Shipping Return Address" fieldsProps={useReturnAddressFields()} />
      <BaseItemSectionForm fieldsProps={[{ ...weight, order: 206 }]} />
      <SuggestedShippingCost />
    </>
  )
}

/**
 * A weight of 0 lb 8 oz gives 4.5 and the size Small; 1 lb 1 oz gives 10 and Large. Above 5 lb, or
 * for an explicit 0 lb 0 oz, there is no size and the cost stands alone.
 */
function SuggestedShippingCost() {
  const { price, size } = suggestShipping(useFieldValue(weight.name))
  const cost = formatCurrency(price, { currencySymbol: getUserCurrency(useCountryCode()), decimals: 2 })
  return (
    <Container paddingH="x3">
      <Txt bold>Suggested Shipping Cost:</Txt>
      <Txt>{size ? `${cost} (${size.helper} / ${size.label})` : cost}</Txt>
      <Txt.Hint>Based on package weight</Txt.Hint>
    </Container>
  )
}
