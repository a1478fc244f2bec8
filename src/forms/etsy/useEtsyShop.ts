import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import type { EtsyExtras } from '#/marketplaces/etsy/etsyConnection'

/** What the connected shop has to choose from: nothing, until it is connected. */
export const useEtsyShop = (): Partial<EtsyExtras> => useMarketplaceConnection('etsy')?.extras ?? {}
