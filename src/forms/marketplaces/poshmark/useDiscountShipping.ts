/*
 * Gives the discount dropdown a function that fetches Poshmark's shipping discounts for the
 * listing price in the form. The price passes through a debounce, so a run of keystrokes leads to
 * one new function and not to one each.
 */
import { useMemo } from 'react'
import { useDebounce } from '#/core/hooks/useDebounce'
import { asText } from '#/core/text/asText'
import type { AsyncOptionCallback } from '#/forms/fields/dropdown/DropdownOption'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { getDiscountShipping } from '#/marketplaces/adapters/poshmark/shippingDiscounts'
import { useMarketplaceSession } from '#/marketplaces/connections/useMarketplaceSession'
import { marketplacePath } from '#/model/fieldPaths'

const PRICE = marketplacePath.poshmark.getOverrideName('price')
const SETTLE_MS = 500

/** The source of the discounts at the listing price, once that has settled. None without a Poshmark account. */
export function useDiscountShipping(): AsyncOptionCallback | undefined {
  const session = useMarketplaceSession('poshmark')
  const listingPrice = useDebounce(asText(useFieldValue(PRICE)), SETTLE_MS)

  // The function changes just when the session or the settled price does. Without the memo the
  // dropdown would be handed a different source on each render.
  return useMemo(
    () => session && (async () => (await getDiscountShipping(session, listingPrice)).options),
    [session, listingPrice],
  )
}
