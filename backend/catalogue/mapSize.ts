/*
 * Turns a general size into a marketplace's field values: the category leads to a size chart, and
 * the catalogue to the mapper that reads it.
 */
import { kindOf } from './categories'
import { ebaySize } from './fields/ebayFields'
import { etsySize } from './fields/etsyFields'
import type { ChosenSize, SizeMapper } from './fields/MarketplaceFields'
import { mercariSize } from './fields/mercariFields'
import { poshmarkSize } from './fields/poshmarkFields'
import type { CatalogueId } from './tables/goods'

const SIZE_MAPPERS: Partial<Record<CatalogueId, SizeMapper>> = {
  ebay: ebaySize,
  etsy: etsySize,
  mercari: mercariSize,
  poshmark: poshmarkSize,
}

/** The general size among the fields of a marketplace's category. */
export function mapSize(
  catalogue: CatalogueId,
  categoryId: string,
  chosen: ChosenSize,
): ReturnType<SizeMapper> {
  const chart = kindOf({ catalogue, country: chosen.country }, categoryId)?.sizes
  // An unknown category, goods without sizes and a catalogue without a mapper all end as an empty
  // object.
  return (chart && SIZE_MAPPERS[catalogue]?.(chart, chosen)) ?? {}
}
