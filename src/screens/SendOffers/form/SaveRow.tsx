/*
 * Lays out the last row of an offer form and holds the button that saves the current values as the
 * marketplace's defaults. The form context supplies the values, and the store tells whether
 * defaults are loading or being saved.
 */
import type { PropsWithChildren } from 'react'
import { useFormContext, useFormState } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import type { OfferFormValues } from '#/marketplaces/offers/TralixOffer'
import { useSendOffersClient } from '../engine/SendOffersClient'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { useSendOffersState } from '../store/sendOffersState'
import { useOfferObjection } from './useOfferObjection'

const { defaultValues } = sendOfferSelectors

/** The form's last row: "Save", and what a marketplace puts beside it. */
export function SaveRow({ children }: PropsWithChildren) {
  return (
    <Container horizontal alignItems="flex-end" gap="x3">
      <Container fill>{children}</Container>
      <SaveDefaultsButton />
    </Container>
  )
}

function SaveDefaultsButton() {
  const { saveFormDefaults } = useSendOffersClient()
  const { getValues, reset } = useFormContext<OfferFormValues>()
  // Reading `isDirty` here is what subscribes the button to it, since react-hook-form tracks the
  // properties that are read.
  const { isDirty } = useFormState()
  const isLoading = useSendOffersState(defaultValues.isLoading)
  const isSaving = useSendOffersState(defaultValues.isSaving)
  const objection = useOfferObjection()

  // The values are read at the press, so typing needs no copy of them here. `reset` goes along for
  // the client to initialize the form with. An unchanged form, a load or save under way, or an
  // objection each disable the button.
  return (
    <Btn
      outlinePrimary
      width={96}
      text={isSaving ? 'Saving' : 'Save'}
      disabled={!isDirty || isLoading || isSaving || Boolean(objection)}
      onPress={() => saveFormDefaults({ formValues: getValues(), initializeForm: reset })}
    />
  )
}
