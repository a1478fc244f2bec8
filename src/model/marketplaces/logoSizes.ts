import { lookUp } from '../lookUp'
import type { Marketplace } from './marketplaces'

/** Sides at which the marketplaces' own logos look equal. The square tiles in `assets/logos` need none. */
export const MARKETPLACE_ICON_MEASURES: Readonly<Record<Marketplace, number>> = {
  ebay: 36,
  etsy: 32,
  poshmark: 17,
  mercari: 20,
  grailed: 31,
  depop: 33,
  tradesy: 23,
  facebook: 28,
  kidizen: 20,
  shopify: 30,
  sellhound: 36,
  vestiaire: 30,
  vinted: 30,
  whatnot: 30,
  sellwild: 30,
}

export const SIZE_ICONS_INVENTORY: Readonly<Record<Exclude<Marketplace, 'sellwild'>, number>> = {
  ebay: 30,
  etsy: 30,
  poshmark: 20,
  mercari: 20,
  grailed: 40,
  depop: 40,
  tradesy: 20,
  facebook: 40,
  kidizen: 20,
  shopify: 40,
  sellhound: 29,
  vestiaire: 20,
  vinted: 17,
  whatnot: 40,
}

export function getMarketplaceIconSize(marketplace: string, fallback = 40): number {
  return lookUp(SIZE_ICONS_INVENTORY, marketplace) ?? fallback
}
