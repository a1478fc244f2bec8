import type { HandledMarketplace, MarketplaceHandlerFactory } from '#/marketplaces/handler/MarketplaceHandler'
import { lookUp } from '#/model/lookUp'
import { DepopHandler } from './depop/DepopHandler'
import { EBayHandler } from './ebay/EBayHandler'
import { EtsyHandler } from './etsy/EtsyHandler'
import { Facebook } from './facebook/Facebook'
import { GrailedHandler } from './grailed/GrailedHandler'
import { KidizenHandler } from './kidizen/KidizenHandler'
import { MercariHandler } from './mercari/MercariHandler'
import { PoshmarkHandler } from './poshmark/PoshmarkHandler'
import { Shopify } from './shopify/Shopify'
import { Vestiaire } from './vestiaire/Vestiaire'
import { Vinted } from './vinted/Vinted'
import { Whatnot } from './whatnot/Whatnot'

export const marketplaceHandlerRegistry: Record<HandledMarketplace, MarketplaceHandlerFactory> = {
  ebay: EBayHandler,
  etsy: EtsyHandler,
  poshmark: PoshmarkHandler,
  mercari: MercariHandler,
  facebook: Facebook,
  depop: DepopHandler,
  grailed: GrailedHandler,
  kidizen: KidizenHandler,
  shopify: Shopify,
  vestiaire: Vestiaire,
  vinted: Vinted,
  whatnot: Whatnot,
}

export function isSupportedMarketplace(marketplaceID: string): marketplaceID is HandledMarketplace {
  return lookUp(marketplaceHandlerRegistry, marketplaceID) !== undefined
}
