/*
 * Draws the offer form of whichever marketplace is active in the store. The percentage and the
 * price basis are common to all of them, and a table picks the component for the rest, which also
 * brings the "Save" button. The fields read and write the surrounding react-hook-form context,
 * while the loading and error states of the saved defaults come from the store.
 */
import type { ComponentType } from 'react'
import { useController } from 'react-hook-form'
import { Card } from '#/components/BaseElements/Card'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Input } from '#/components/inputs/Input'
import { SkeletonAnimated } from '#/components/loaders/SkeletonAnimated'
import { Alert } from '#/components/messages/Alert'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { colors, fontFamilyBold } from '#/components/theme'
import { numberMinZero } from '#/core/forms/typingFilters'
import { asText } from '#/core/text/asText'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { useFieldError } from '#/forms/values/useFieldError'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'
import { WHOLE_DOLLAR_OFFERS } from '#/model/offerPrice'
import { useSendOffersClient } from '../engine/SendOffersClient'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { useSendOffersState } from '../store/sendOffersState'
import { FIELD_HEIGHT } from './ChoiceRow'
import { OfferMessageField } from './OfferMessageField'
import { OfferPriceBasedOnField } from './OfferPriceBasedOnField'
import { DiscountShippingField } from './poshmark/DiscountShippingField'
import { SaveRow } from './SaveRow'

const { defaultValues } = sendOfferSelectors

/** What a marketplace asks beside the percentage and the price that it is taken from. Each draws the `SaveRow`. */
const OWN_FIELDS: Partial<Record<OfferMarketplace, ComponentType>> = {
  ebay: OfferMessageField,
  poshmark: DiscountShippingField.View,
  grailed: OfferMessageField,
}

/** The active marketplace's offer form. */
export function MarketplaceForms() {
  const marketplaceId = useSendOffersState(sendOfferSelectors.activeMarketplace)
  // For 'ebay' this is the message field, which draws its own `SaveRow`. A marketplace without an
  // entry gets the bare `SaveRow`, so the button is there either way.
  const OwnField = OWN_FIELDS[marketplaceId] ?? SaveRow
  const rounding = WHOLE_DOLLAR_OFFERS[marketplaceId]

  // The key remounts the card when the marketplace changes. Two marketplaces can share a
  // component, as eBay and Grailed do, and without the key React would carry its local state, such
  // as an opened message, from one to the other.
  return (
    <Card key={marketplaceId} gap="x3">
      <Container horizontal alignItems="flex-end" gap="x3">
        <Container paddingB="x1">
          <MarketplaceLogo marketplaceID={marketplaceId} size={40} />
        </Container>
        <Container width={84}>
          <PercentageField />
        </Container>
        <Container fill>
          <OfferPriceBasedOnField.View />
        </Container>
      </Container>
      <PercentageError />
      {rounding && (
        <Txt.Hint>{`${marketplaceNames(marketplaceId)} takes whole dollars: offers are rounded ${rounding}.`}</Txt.Hint>
      )}
      <OwnField />
      <DefaultsFailure marketplaceId={marketplaceId} />
    </Card>
  )
}

function PercentageField() {
  const isLoading = useSendOffersState(defaultValues.isLoading)
  const { field, fieldState } = useController({ name: 'percentageOff' })
  // Returns only after the hooks above have run, as React needs the same hooks at each render. The
  // placeholder has the height of a label with its box, so the row keeps its size when the input
  // arrives.
  if (isLoading) return <SkeletonAnimated height={FIELD_HEIGHT} />
  return (
    <Input
      label="Offer"
      required
      inputMode="numeric"
      testID="percentageOff-input"
      right={<Txt color={colors.blackLightPlus1}>%</Txt>}
      style={fontFamilyBold}
      value={asText(field.value)}
      invalid={fieldState.invalid}
      onChangeText={(text) => field.onChange(numberMinZero(text))}
    />
  )
}

/** Across the card: the input is too narrow for it. */
function PercentageError() {
  const error = useFieldError('percentageOff')
  return error ? (
    <Txt.Small role="alert" color={colors.error}>
      {error}
    </Txt.Small>
  ) : null
}

/**
 * Shows one of three things: nothing without a message, a plain alert when the message is not
 * about loading, and a failure with a retry when the defaults could not be loaded. The retry asks
 * for the defaults of the marketplace in the props.
 */
function DefaultsFailure({ marketplaceId }: { marketplaceId: OfferMarketplace }) {
  const { runGetFormDefaults } = useSendOffersClient()
  const message = useSendOffersState(defaultValues.errors)
  const loadFailed = useSendOffersState(defaultValues.loadFailed)
  if (!message) return null
  if (!loadFailed) return <Alert error text={message} />
  return <LoadFailure message={message} onRetry={() => runGetFormDefaults(marketplaceId)} />
}
