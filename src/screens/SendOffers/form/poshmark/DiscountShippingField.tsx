/*
 * Offers Poshmark's shipping discounts as a form field, with a row for the form and a picker for
 * its own screen. The row's side does the asking and copies the result into a small store; the
 * picker only reads that store, so it depends on the row having filled it. The choice itself is
 * kept in the form under `discountShipping`.
 */
import { useLayoutEffect } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { SkeletonAnimated } from '#/components/loaders/SkeletonAnimated'
import { useLookup } from '#/core/hooks/useLookup'
import { DropdownList } from '#/forms/fields/dropdown/list/DropdownList'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { poshmarkAPI } from '#/marketplaces/adapters/poshmark/shippingDiscounts'
import { useLiveSession } from '#/marketplaces/connections/useMarketplaceSession'
import { sendOfferSelectors } from '../../store/sendOfferSelectors'
import { useSendOffersState } from '../../store/sendOffersState'
import { ChoiceRow, FIELD_HEIGHT } from '../ChoiceRow'
import { SaveRow } from '../SaveRow'
import { poshmarkOffersFormState, shownDiscount, usePoshmarkOffersFormState } from './poshmarkOffersFormState'

const DISCOUNT_SHIPPING_FIELD = { label: 'Discount Shipping', name: 'discountShipping' } as const

/** Asks Poshmark for the account's discounts, and keeps them in the store while the caller is mounted. */
function useDiscountShippingOptions() {
  const session = useLiveSession('poshmark')
  // Without a live session there is no function to pass, so Poshmark isn't asked.
  const lookup = useLookup(session && (() => poshmarkAPI.getOfferDiscountShipping(session)), session?.user.id)
  const { answer, isLoading } = lookup

  // A layout effect fills the store before the browser or device paints, so its readers don't show
  // older options for a frame. The cleanup puts back the initial state, an empty list, on unmount
  // and before each new answer is written.
  useLayoutEffect(() => {
    poshmarkOffersFormState.setState({ options: answer?.options ?? [], isLoading })
    return () => poshmarkOffersFormState.setState(poshmarkOffersFormState.getInitialState())
  }, [answer, isLoading])

  // The fallback makes a new array at each render, which is why the effect above depends on
  // `answer` and not on the options.
  return { ...lookup, options: answer?.options ?? [] }
}

function DiscountShippingFieldView() {
  const { options, isLoading, failure, retry } = useDiscountShippingOptions()
  const areDefaultsLoading = useSendOffersState(sendOfferSelectors.defaultValues.isLoading)
  // A chosen value whose option is disabled or no longer proposed finds nothing, and the row shows
  // no text for it.
  const shown = shownDiscount(options, useFieldValue(DISCOUNT_SHIPPING_FIELD.name))

  // Waits for both loads: the options give the label, and the defaults give the value to look up.
  if (isLoading || areDefaultsLoading)
    return (
      <SaveRow>
        <SkeletonAnimated height={FIELD_HEIGHT} />
      </SaveRow>
    )
  // A failed lookup also leaves the options empty, so the hint about having none is held back
  // while there is a failure to show.
  return (
    <Container gap="x2">
      <SaveRow>
        <ChoiceRow {...DISCOUNT_SHIPPING_FIELD} text={shown?.label} />
      </SaveRow>
      {failure ? <LoadFailure message={failure} onRetry={retry} /> : null}
      {!failure && options.length === 0 && (
        <Txt.Hint>You do not have discounted shipping options available to choose from</Txt.Hint>
      )}
    </Container>
  )
}

function DiscountShippingFieldScreen() {
  const { options, isLoading } = usePoshmarkOffersFormState()
  return (
    <DropdownList
      {...DISCOUNT_SHIPPING_FIELD}
      options={options}
      isLoading={isLoading}
      disabled={isLoading}
      editable={false}
    />
  )
}

export const DiscountShippingField = { View: DiscountShippingFieldView, Screen: DiscountShippingFieldScreen }
