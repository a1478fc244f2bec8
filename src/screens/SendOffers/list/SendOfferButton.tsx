/*
 * Draws the bar that starts a bulk send from the selected items and the current form values. It
 * draws nothing without a selection, and the button stays disabled while form defaults or discount
 * options load or while an objection stands. The objection is shown as a notice once loading has
 * ended. A press starts the run and moves on to the status screen, which follows the run through
 * the shared store.
 */
import { useFormContext } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Txt } from '#/components/BaseElements/Txt'
import { BottomBar } from '#/components/layout/BottomBar'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import type { OfferFormValues } from '#/marketplaces/offers/TralixOffer'
import { useSendOffersClient } from '../engine/SendOffersClient'
import { shownDiscount, usePoshmarkOffersFormState } from '../form/poshmark/poshmarkOffersFormState'
import { useOfferObjection } from '../form/useOfferObjection'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { useSendOffersState } from '../store/sendOffersState'

/** Nothing leaves while a placeholder stands where a value of the form belongs. */
export function SendOfferButton() {
  const { navigate } = useAppNavigation()
  const { runBulkSendOffers } = useSendOffersClient()
  const { getValues } = useFormContext<OfferFormValues>()
  const count = useSendOffersState(sendOfferSelectors.totalSelectedItems)
  const discounts = usePoshmarkOffersFormState()
  const isLoading = useSendOffersState(sendOfferSelectors.defaultValues.isLoading) || discounts.isLoading
  const objection = useOfferObjection()

  function send() {
    const values = getValues()
    // The discount comes after the spread, so that the option shown replaces the raw form value.
    // It becomes undefined when no option is found.
    runBulkSendOffers({
      ...values,
      discountShipping: shownDiscount(discounts.options, values.discountShipping)?.value,
    })
    navigate('OffersStatusByMarketplace')
  }

  if (count === 0) return null
  return (
    <BottomBar notice={objection && !isLoading ? <Txt.Hint align="center">{objection}</Txt.Hint> : null}>
      <Btn
        primary
        fill
        text={`Send Offers (${count})`}
        disabled={isLoading || Boolean(objection)}
        onPress={send}
      />
    </BottomBar>
  )
}
