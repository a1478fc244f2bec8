/*
 * Lays out currency and price, and has Vestiaire check the price against the draft through
 * `usePriceValidation`. While that check runs, a loading hint shows below the rows.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { wholeMoney } from '#/forms/commonFields'
import { currencies } from '#/model/initial/currencies'
import { CURRENCY, PRICE, type PricedDraft, usePriceValidation } from './usePriceValidation'

export function PricingSection({ readonly, ...draft }: PricedDraft & { readonly: boolean }) {
  // A locked section passes no draft, which leaves the hook without a question to ask. During a
  // check both rows are locked as well, so the values under examination are not edited meanwhile.
  const isChecking = usePriceValidation(readonly ? undefined : draft)
  const row = { required: true, readonly: readonly || isChecking }

  return (
    <Container gap="x1">
      <BaseItemSectionForm
        title="Pricing"
        fieldsProps={[
          { ...row, type: 'dropdown', order: 201, label: 'Currency', name: CURRENCY, options: currencies },
          { ...row, ...wholeMoney, order: 202, label: 'Price', name: PRICE },
        ]}
      />
      {isChecking && (
        <Txt.Hint role="status" accessibilityLabel="loading" align="right" testID="vestiaire-price-loading">
          Loading...
        </Txt.Hint>
      )}
    </Container>
  )
}
