/*
 * Loads the account's Grailed addresses, matches the stored ID against them and works out what the
 * match allows. It also acts on the form: it registers an objection to the address field and
 * unticks free shipping once the chosen address rules it out.
 */
import { useEffect } from 'react'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { useLookup } from '#/core/hooks/useLookup'
import { asText } from '#/core/text/asText'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useObjection } from '#/forms/values/useObjection'
import { useWriteField } from '#/forms/values/writeField'
import { getAddressesService } from '#/marketplaces/adapters/grailed/shippingRequests'
import type { GrailedAddress } from '#/marketplaces/adapters/grailed/wire/shipping'
import { useMarketplaceSession } from '#/marketplaces/connections/useMarketplaceSession'
import { SHIPPING_PATHS } from './shippingPaths'

const { emptyShippingAddress, shippingFormAnotherAccount } = errorMessagesDict.grailed

/**
 * The label itself needs only the first of these conditions, so an address can get a label and
 * still not offer free shipping.
 */
const qualifiesForFreeShipping = (address: GrailedAddress) =>
  Boolean(address.eligible_for_grailed_label) &&
  address.country_code === 'US' &&
  address.verification_status === 'is_valid'

/** The account's addresses, and what follows from the chosen one. Until they are loaded, nothing stored is judged. */
export function useShipFrom() {
  const session = useMarketplaceSession('grailed')
  const addresses = useLookup(session && (() => getAddressesService(session)), session)
  const chosenId = asText(useFieldValue(SHIPPING_PATHS.address))
  const address = addresses.answer?.find(({ value }) => value === chosenId)?.extras

  // A stored ID that is not in the loaded list is taken to belong to another account. An empty
  // list comes first: with no addresses at all, the seller gets that message even if an ID is
  // stored.
  const ofAnotherAccount = addresses.answer && chosenId && !address ? shippingFormAnotherAccount : undefined
  const objection = addresses.answer?.length === 0 ? emptyShippingAddress : ofAnotherAccount
  useObjection(SHIPPING_PATHS.address, objection)

  const offersFreeShipping = address && qualifiesForFreeShipping(address)
  // `offersFreeShipping` has three states, and undefined means that no address is matched yet.
  // Comparing with `false` lets a saved tick survive the wait for the addresses.
  const hasHiddenTick = Boolean(useFieldValue(SHIPPING_PATHS.freeShipping)) && offersFreeShipping === false
  const write = useWriteField()
  // Left there, it would make the seller pay for postage.
  useEffect(() => {
    if (hasHiddenTick) write(SHIPPING_PATHS.freeShipping, false)
  }, [hasHiddenTick, write])

  return { isConnected: Boolean(session), addresses, address, objection, offersFreeShipping }
}

export type ShipFrom = ReturnType<typeof useShipFrom>
