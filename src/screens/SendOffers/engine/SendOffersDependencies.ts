import type { AppLogger } from '#/core/logging/createLogger'
import type { MarketplaceHandler } from '#/marketplaces/handler/MarketplaceHandler'
import type { OfferMarketplace } from '#/model/marketplaces/marketplacesByCountry'
import type { ServerClient } from './ServerClient'

export type OffersHandler = Pick<MarketplaceHandler, 'type' | 'getEligibleItemsToOffer' | 'sendOffers'>

/** Read each at the moment of its use: the record stays while the seller's settings change. */
export interface SendOffersDependencies {
  readonly logger: AppLogger
  readonly serverClient: ReturnType<typeof ServerClient>
  readonly countryCode: string
  readonly marketplaceHandlers: Record<OfferMarketplace, OffersHandler>
  /** Product analytics. It never throws. */
  track(event: string, properties: object): void
}
