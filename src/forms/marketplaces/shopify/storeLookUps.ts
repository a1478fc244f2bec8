import { useEffect, useState } from 'react'
import { useLookup } from '#/core/hooks/useLookup'
import { useSettledField } from '#/forms/values/useSettledField'

import { locationIdOf } from '#/marketplaces/adapters/shopify/locationIdOf'
import type { ShopifyExtras } from '#/marketplaces/adapters/shopify/shopifySession'
import { getCollectionsService, getLocationsService } from '#/marketplaces/adapters/shopify/storeChoices'
import { useMarketplaceSession } from '#/marketplaces/connections/useMarketplaceSession'
import type { Connection } from '#/marketplaces/handler/MarketplaceHandler'
import { marketplacePath } from '#/model/fieldPaths'
import type { LabelledValue } from '#/model/item/GeneralDetails'

export const LOCATION = marketplacePath.shopify.getMarketplaceSpecificName('location')

const SETTLE_MS = 500
const NO_OPTIONS: LabelledValue[] = []

/** Asks once the form has stayed open on one store for a moment. Without an answer there are no options. */
function useStoreOptions(ask: (session: Connection<ShopifyExtras>) => Promise<LabelledValue[]>) {
  const session = useMarketplaceSession<ShopifyExtras>('shopify')
  const adminURL = session?.extras.adminURL
  const [settledURL, setSettledURL] = useState<string>()

  useEffect(() => {
    const timer = setTimeout(() => setSettledURL(adminURL), SETTLE_MS)
    return () => clearTimeout(timer)
  }, [adminURL])

  const isSettled = session && adminURL && adminURL === settledURL
  return useLookup(isSettled ? () => ask(session) : undefined, adminURL).answer ?? NO_OPTIONS
}

export const useShopifyCollections = () => useStoreOptions(getCollectionsService)

/** Also puts the store's only location into the form, and a stored record's identifier in that record's place. */
export function useShopifyLocations() {
  const locations = useStoreOptions(getLocationsService)
  const only = locations.length === 1 ? locations[0]?.value : undefined
  useSettledField(LOCATION, (held) => only ?? locationIdOf(held) ?? held)

  return locations
}
