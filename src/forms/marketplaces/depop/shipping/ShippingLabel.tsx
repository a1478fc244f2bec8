/*
 * Draws the address and parcel size rows for a carrier and keeps the label's carrier and payer in
 * step with it. Addresses come from the connected account's extras, while sizes come from a lookup
 * that depends on the carrier and the listing price. If the account holds no shipping details at
 * all, an error takes the place of the rows.
 */
import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { ExternalLink } from '#/components/messages/ExternalLink'
import { colors } from '#/components/theme'
import { useTranslation } from '#/core/i18n/useTranslation'
import { FormField } from '#/forms/FormField'
import { useWriteField } from '#/forms/values/writeField'
import type { DepopExtras } from '#/marketplaces/adapters/depop/getUser'
import { useMarketplaceSession } from '#/marketplaces/connections/useMarketplaceSession'
import { addressProvidersToOptions, shippingSizeProvidersToOptions } from './shippingOptions'
import { shippingPaths } from './shippingPaths'
import { useParcelSize } from './useParcelSize'

const NO_SHIPPING_DETAILS =
  'Unable to retrieve your shipping information, please be sure your USPS shipping details are complete on your Depop account and try again.'

/** The rows of a label that the buyer pays for. */
export function ShippingLabel({ carrier }: { carrier: string }) {
  // The empty defaults cover a missing session as well as missing extras, so the length check
  // below can run in both cases.
  const {
    addressProviders = [],
    shippingProviderIDs = [],
    shippingSizeProviders = [],
  } = useMarketplaceSession<DepopExtras>('depop')?.extras ?? {}
  // The rows use the sizes returned here, not the shippingSizeProviders from the session, which
  // serve just for the check below.
  const { sizes, failure, isLoading } = useParcelSize(carrier)

  // Stays above the early return, as hooks must run in the same order on every render. The carrier
  // and payer are thus written even when the error is shown.
  useLabelTerms(carrier)

  // The error needs all three lists to be empty. An account with one address but no sizes still
  // gets the rows, and a failed size lookup then appears as helper text under Parcel Size.
  if ([addressProviders, shippingProviderIDs, shippingSizeProviders].every(({ length }) => length === 0)) {
    return (
      <Container padding="x3" backgroundColor={colors.white}>
        <Alert error text={NO_SHIPPING_DETAILS} />
      </Container>
    )
  }
  return (
    <>
      <FormField
        type="dropdown"
        order={203}
        label="Your Address"
        name={shippingPaths.address}
        required
        options={addressProvidersToOptions(addressProviders)}
        savedLabel="Saved address"
        helperText="To add an address, list an item with USPS in the Depop mobile app"
      />
      <ShippingGuide />
      <FormField
        type="dropdown"
        order={204}
        label="Parcel Size"
        name={shippingPaths.parcelSize}
        required
        options={shippingSizeProvidersToOptions(sizes)}
        savedLabel="Saved parcel size"
        isLoading={isLoading}
        disabled={isLoading}
        helperText={failure}
      />
    </>
  )
}

/** Depop reads the carrier from the label, not from the chosen method. */
function useLabelTerms(carrier: string) {
  const { getValues } = useFormContext()
  const write = useWriteField()
  // Runs again when the carrier changes. Each value is compared first, so a label that already has
  // the right carrier and payer causes no write. Nothing is cleared on unmount, so the last
  // carrier stays stored after a switch to other shipping.
  useEffect(() => {
    if (getValues(shippingPaths.carrier) !== carrier) write(shippingPaths.carrier, carrier)
    if (getValues(shippingPaths.payer) !== 'buyer') write(shippingPaths.payer, 'buyer')
  }, [carrier, getValues, write])
}

function ShippingGuide() {
  const { t } = useTranslation()
  return (
    <Container padding="x3" backgroundColor={colors.white}>
      <Txt.Small>
        Learn more about Depop shipping <ExternalLink link={t('depop.shipping.link')}>here</ExternalLink>
      </Txt.Small>
    </Container>
  )
}
