/*
 * Fetches the parcel sizes a carrier offers and returns them with the failure and loading state.
 * The price is debounced before it reaches the request, and the outcome is copied into the extras
 * of the Depop connection.
 */
import { useEffect } from 'react'
import { useDebounce } from '#/core/hooks/useDebounce'
import { useLookup } from '#/core/hooks/useLookup'
import { asText } from '#/core/text/asText'
import { useFieldValue } from '#/forms/values/useFieldValue'
import type { DepopExtras } from '#/marketplaces/adapters/depop/getUser'
import { getShippingSizeProvidersService } from '#/marketplaces/adapters/depop/shippingRequests'
import { connectionActions } from '#/marketplaces/connections/store/connectionActions'
import { useMarketplaceSession } from '#/marketplaces/connections/useMarketplaceSession'
import { marketplacePath } from '#/model/fieldPaths'

const PRICE = marketplacePath.depop.getOverrideName('price')
/**
 * Milliseconds the price must rest before it is used for a lookup, so typing 25.00 need not send a
 * request per character.
 */
const SETTLE_MS = 250

/** Looks up a carrier's parcel sizes at the listing price, once that has settled, and keeps them with the connection. */
export function useParcelSize(shippingProviderId: string) {
  const extras = useMarketplaceSession<DepopExtras>('depop')?.extras
  const price = useDebounce(asText(useFieldValue(PRICE)), SETTLE_MS)
  // Keyed on the token rather than on the extras object, since the effect below updates the extras
  // and a finished lookup could otherwise start another.
  const { answer, failure, isLoading } = useLookup(
    extras?.authToken
      ? () => getShippingSizeProvidersService(extras, { shippingProviderId, price })
      : undefined,
    [extras?.authToken, shippingProviderId, price],
  )

  useEffect(() => {
    // While there is neither an answer nor a failure, the stored sizes are left alone. A failure
    // without an answer replaces them with an empty list.
    if (!answer && !failure) return
    connectionActions.setMarketplaceExtras({
      marketplaceId: 'depop',
      extras: { shippingSizeProviders: answer ?? [] },
    })
  }, [answer, failure])

  return { sizes: answer ?? [], failure, isLoading }
}
