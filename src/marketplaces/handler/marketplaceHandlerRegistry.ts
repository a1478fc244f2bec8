/*
 * Ties each marketplace identifier to the factory that builds its handler. The registry holds
 * factories, so no handler exists until one of them is called with a context. The type guard
 * beside it answers from the same table.
 */
import { DepopHandler } from '#/marketplaces/depop/DepopHandler'
import { EBayHandler } from '#/marketplaces/ebay/EBayHandler'
import { EtsyHandler } from '#/marketplaces/etsy/EtsyHandler'
import { Facebook } from '#/marketplaces/facebook/Facebook'
import { GrailedHandler } from '#/marketplaces/grailed/GrailedHandler'
import { KidizenHandler } from '#/marketplaces/kidizen/KidizenHandler'
import { MercariHandler } from '#/marketplaces/mercari/MercariHandler'
import { PoshmarkHandler } from '#/marketplaces/poshmark/PoshmarkHandler'
import { Shopify } from '#/marketplaces/shopify/Shopify'
import { Vestiaire } from '#/marketplaces/vestiaire/Vestiaire'
import { Vinted } from '#/marketplaces/vinted/Vinted'
import { Whatnot } from '#/marketplaces/whatnot/Whatnot'
import { lookUp } from '#/model/lookUp'
import type { HandledMarketplace, MarketplaceHandlerFactory } from './MarketplaceHandler'

/**
 * `Record` over `HandledMarketplace` makes the compiler demand an entry for each identifier in
 * that union: one added there fails to type-check until it has a factory here.
 */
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
  // Asks the registry itself, so there is no second list of identifiers to keep in step.
  return lookUp(marketplaceHandlerRegistry, marketplaceID) !== undefined
}
