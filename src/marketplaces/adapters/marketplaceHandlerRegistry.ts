import { laterPart } from '#/core/parts/laterPart'
import type { HandledMarketplace, MarketplaceHandlerFactory } from '#/marketplaces/handler/MarketplaceHandler'
import { withLaterOperations } from '#/marketplaces/handler/withLaterOperations'
import { lookUp } from '#/model/lookUp'
import { depopSession } from './depop/depopSession'
import { EBayHandler } from './ebay/EBayHandler'
import { EtsyHandler } from './etsy/EtsyHandler'
import { facebookSession } from './facebook/facebookSession'
import { grailedSession } from './grailed/grailedSession'
import { kidizenSession } from './kidizen/kidizenSession'
import { mercariSession } from './mercari/mercariSession'
import { poshmarkSession } from './poshmark/poshmarkSession'
import { shopifySession } from './shopify/shopifySession'
import { vestiaireSession } from './vestiaire/vestiaireSession'
import { vintedSession } from './vinted/vintedSession'
import { Whatnot } from './whatnot/Whatnot'

/** The web API works for eBay, Etsy and Whatnot, whose adapters are too small for a download of their own. */
export const marketplaceHandlerRegistry: Record<HandledMarketplace, MarketplaceHandlerFactory> = {
  ebay: EBayHandler,
  etsy: EtsyHandler,
  poshmark: withLaterOperations(
    poshmarkSession,
    laterPart(() => import('./poshmark/PoshmarkHandler')),
    (part) => part.PoshmarkHandler,
  ),
  mercari: withLaterOperations(
    mercariSession,
    laterPart(() => import('./mercari/MercariHandler')),
    (part) => part.MercariHandler,
  ),
  facebook: withLaterOperations(
    facebookSession,
    laterPart(() => import('./facebook/Facebook')),
    (part) => part.Facebook,
  ),
  depop: withLaterOperations(
    depopSession,
    laterPart(() => import('./depop/DepopHandler')),
    (part) => part.DepopHandler,
  ),
  grailed: withLaterOperations(
    grailedSession,
    laterPart(() => import('./grailed/GrailedHandler')),
    (part) => part.GrailedHandler,
  ),
  kidizen: withLaterOperations(
    kidizenSession,
    laterPart(() => import('./kidizen/KidizenHandler')),
    (part) => part.KidizenHandler,
  ),
  shopify: withLaterOperations(
    shopifySession,
    laterPart(() => import('./shopify/Shopify')),
    (part) => part.Shopify,
  ),
  vestiaire: withLaterOperations(
    vestiaireSession,
    laterPart(() => import('./vestiaire/Vestiaire')),
    (part) => part.Vestiaire,
  ),
  vinted: withLaterOperations(
    vintedSession,
    laterPart(() => import('./vinted/Vinted')),
    (part) => part.Vinted,
  ),
  whatnot: Whatnot,
}

export function isSupportedMarketplace(marketplaceID: string): marketplaceID is HandledMarketplace {
  return lookUp(marketplaceHandlerRegistry, marketplaceID) !== undefined
}
