/*
 * The editor for the shipping address. It lists the account's addresses, and choosing one changes
 * the default through `useSellUser` instead of writing to the form; the row then brings the new
 * default into the listing. Around the list it shows what the first local delivery partner asks
 * for, in size and price, and a message when the look-up failed or found no default. Its parts
 * each read the same store, so little is passed between them.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { FieldLabel } from '#/components/inputs/FieldLabel'
import { Input } from '#/components/inputs/Input'
import { Alert } from '#/components/messages/Alert'
import { getUserCurrency } from '#/core/i18n/getUserCurrency'
import { formatCurrency } from '#/core/numbers/formatCurrency'
import { useCountryCode } from '#/core/session/useCountryCode'
import { anchor } from '#/core/text/anchor'
import { asText } from '#/core/text/asText'
import { OptionRow } from '#/forms/fields/dropdown/list/OptionRow'
import type { FieldProps } from '#/forms/frame/IsolatedField'
import { LabelledInput } from '#/forms/frame/LabelledInput'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { OFFER_FREE_SHIPPING_NO } from '#/model/shipping/mercariShipping'
import { mercariFormNames } from '../mercariFormNames'
import { useDeliveryPartners } from './DeliveryPartnerEffects'
import { useSellUser } from './sellUser'

const NOT_CONNECTED = 'You need to have your Mercari connection active to get the options'
const ADDRESSES_PAGE = `${MERCARI.baseUrl}/mypage/deliver_address`
const NO_DEFAULT_ADDRESS = `No default address found. Click ${anchor(ADDRESSES_PAGE, 'here')} to add`

export function ShipsFromScreen(field: FieldProps) {
  const { name } = field
  const { addresses, addressDefault, isConnected, isLoading, setNewSellUserAddress } = useSellUser()
  // Only the first partner counts. Before Mercari has answered, or if it names none, `partner` is
  // undefined, and the price and the size requirements are left out.
  const [partner] = useDeliveryPartners() ?? []
  const startingPrice = useStartingPrice(partner?.defaultPrice)

  // `useFieldValue` is called inside the markup below, and is a hook there as well: no early
  // return may come before it.
  return (
    <Container scrollable fill gap="x4" paddingB="x4">
      <AlertMessage />
      <SizeRequirements name={name} guidelines={partner?.shippingGuidelines ?? []} />
      <LabelledInput
        {...field}
        accessory={RefreshButton}
        isLoading={isLoading}
        helperText={isConnected ? startingPrice : NOT_CONNECTED}
      >
        <Container testID={`${name}-selection-container`}>
          <Input
            readOnly
            accessibilityLabel={field.label}
            testID={`${name}-input`}
            value={asText(useFieldValue(name))}
          />
        </Container>
      </LabelledInput>
      <Container>
        {addresses.map((address) => {
          // The mark follows the account's default, not the text in the form, so it moves only
          // once the default has changed. Pressing the marked row does nothing.
          const isDefault = address.value === addressDefault?.value
          return (
            <OptionRow
              key={address.value}
              name={name}
              option={address}
              search={addressDefault?.label ?? ''}
              isChosen={isDefault}
              disabled={isLoading}
              onPress={() => isDefault || setNewSellUserAddress(address)}
            />
          )
        })}
      </Container>
    </Container>
  )
}

/** Only Mercari's own answer can tell that an address is missing. */
function AlertMessage() {
  // The order matters: a failure is shown first, even if an address is held. While loading or
  // without a connection nothing is said, since a missing default proves nothing yet.
  const { addressDefault, isConnected, isLoading, error } = useSellUser()
  if (error) return <Alert error text={error} />
  if (addressDefault || isLoading || !isConnected) return null
  return <Alert error testID="mercari-local-default-address-error" text={NO_DEFAULT_ADDRESS} />
}

/**
 * The guideline's text is its key, so the texts must differ from one another. Numbering starts at
 * 1, and an empty list draws no heading.
 */
function SizeRequirements({ name, guidelines }: { name: string; guidelines: string[] }) {
  if (guidelines.length === 0) return null
  return (
    <Container>
      <FieldLabel name={`${name}-sizeRequirements`} label="Size Requirements" />
      {guidelines.map((guideline, index) => (
        <Txt key={guideline}>{`${index + 1}. ${guideline}`}</Txt>
      ))}
    </Container>
  )
}

/**
 * It is handed to `LabelledInput` as a component, not as an element, and therefore fetches its own
 * state. Defined inside the screen, it would be a new component on each render and be mounted
 * afresh.
 */
function RefreshButton() {
  const { isConnected, isLoading, refresh } = useSellUser()
  return (
    <Btn
      small
      icon
      outlineBlackLightPlus1
      iconName="refresh"
      accessibilityLabel="Refresh addresses"
      marginB="x2"
      disabled={isLoading || !isConnected}
      onPress={refresh}
    />
  )
}

/**
 * Gives the helper text for a price in cents: 1599 is formatted as 15.99. Null, undefined and 0
 * give no text. The hooks run before that check, because their order must not depend on the price.
 */
function useStartingPrice(cents: number | null | undefined) {
  const currencySymbol = getUserCurrency(useCountryCode())
  // This only chooses the wording; with no payer chosen the text says "You pay".
  const buyerPays = Number(useFieldValue(mercariFormNames.payerId)) === OFFER_FREE_SHIPPING_NO
  if (!cents) return undefined
  return `${buyerPays ? 'Buyer pays' : 'You pay'} starting at ${formatCurrency(cents / 100, { currencySymbol })}`
}
