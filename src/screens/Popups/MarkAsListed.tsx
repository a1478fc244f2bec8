/*
 * Takes a listing's URL from the seller and marks the item as listed with the data found for it.
 * The form first checks that the address holds a listing ID for this marketplace and country;
 * `submit` then looks up the connection, gets the data from the marketplace's handler and passes
 * it to `dispatch`. An invalid address, an unlinked account and a failed request are shown at the
 * same field.
 */
import { yupResolver } from '@hookform/resolvers/yup'
import { useForm } from 'react-hook-form'
import { object, string } from 'yup'
import { Btn } from '#/components/BaseElements/Btn'
import { Txt } from '#/components/BaseElements/Txt'
import { FormInput } from '#/components/inputs/FormInput'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'
import { handleException } from '#/core/errors/handleException'
import { useCountryCode } from '#/core/session/useCountryCode'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { knownConnection } from '#/marketplaces/connections/knownConnection'
import { getMarketplaceDeviceUserAgent } from '#/marketplaces/connections/userAgent'
import { useMarketplaceHandler } from '#/marketplaces/handler/useMarketplaceHandlers'
import { getListingIDFromUrl } from '#/marketplaces/listingAddresses/getListingIDFromUrl'

const INVALID_ADDRESS = 'Please add a valid listing URL.'
const NOT_LINKED = 'The user marketplace account is not linked, please press the connect button'

function createListingUrlSchema(marketplaceID: string, countryCode: string) {
  const holdsListingID = (address: string) =>
    Boolean(getListingIDFromUrl(marketplaceID, address, countryCode))
  // Trimming comes before the test, so spaces around a pasted address do no harm, and `submit`
  // gets the trimmed text. `defined` lets an empty string pass, so that too is judged by
  // `holdsListingID`.
  return object({ listingURL: string().trim().defined().test('listingID', INVALID_ADDRESS, holdsListingID) })
}

export function MarkAsListed({ marketplaceID, dispatch }: PopupViewProps<'markAsListed'>) {
  const countryCode = useCountryCode()
  const handler = useMarketplaceHandler(marketplaceID)
  const { control, handleSubmit, setError, formState } = useForm({
    resolver: yupResolver(createListingUrlSchema(marketplaceID, countryCode)),
    defaultValues: { listingURL: '' },
  })

  const submit = handleSubmit(async ({ listingURL }) => {
    // Asked for at each submit and not on render, so the check uses the connection known at that
    // moment.
    const connection = await knownConnection(marketplaceID)
    // A marketplace without a handler gives the same message as an account that is not connected.
    if (!handler || connection?.status !== 'connected') return setError('listingURL', { message: NOT_LINKED })
    try {
      const { cookies = '', user } = connection
      const userAgent = await getMarketplaceDeviceUserAgent(marketplaceID)
      // `dispatch` needs the handler's finished data. Awaiting it keeps `isSubmitting` true, and
      // so the button disabled, until it ends, and lets its failures land in the `catch`.
      await dispatch(await handler.getMarkAsListedData({ listingURL, cookies, user, userAgent, countryCode }))
    } catch (error) {
      // Does not block another try: the next submit validates anew and replaces this error.
      setError('listingURL', { message: handleException(error).message })
    }
  })

  return (
    <>
      <Txt.Title role="heading">{`Paste your ${marketplaceNames(marketplaceID)} listing URL`}</Txt.Title>
      <FormInput
        control={control}
        name="listingURL"
        label="listing URL"
        inputMode="url"
        autoCapitalize="none"
        autoCorrect={false}
      />
      <Btn primary text="Mark as Listed" disabled={formState.isSubmitting} onPress={submit} />
    </>
  )
}
