import type { EtsyExtras } from '#/marketplaces/adapters/etsy/etsyConnection'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'

/** What the connected shop has to choose from: nothing, until it is connected. */
export const useEtsyShop = (): Partial<EtsyExtras> => useMarketplaceConnection('etsy')?.extras ?? {}
