/*
 * Picks the marketplaces on offer, some fixed and some set by flags, in the order of
 * SD_MARKETPLACES.
 */
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { SD_MARKETPLACES } from '#/model/saleDetection'

/** The marketplaces for which the app offers sale detection. */
export function useSDMarketsEnabled(): string[] {
  // Each flag hook runs on every render, as hooks must. The Record type demands an entry for each
  // id in SD_MARKETPLACES.
  const isOffered: Record<(typeof SD_MARKETPLACES)[number], boolean> = {
    ebay: true,
    poshmark: true,
    mercari: useIsFlagEnabled('MOB_SD_MERCARI'),
    depop: useIsFlagEnabled('MOB_SD_DEPOP'),
    shopify: false,
    vinted: useIsFlagEnabled('VINTED_SALE_DETECTION'),
    whatnot: true,
    sellwild: false,
  }
  return SD_MARKETPLACES.filter((id) => isOffered[id])
}
