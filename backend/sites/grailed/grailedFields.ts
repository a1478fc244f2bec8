import type { CategorySpecificsV2 } from '#/model/taxonomy/categorySpecifics'
import { byId, field, REQUIRED } from '../../catalogue/MarketplaceFields'
import { sizeMapper, sizesOf, systemsIn } from '../../catalogue/sizes'
import { grailedTree } from './grailedTree'

/** Grailed asks for the size alone, which a listing names as it is written. */
export function grailedFields(categoryId: string): CategorySpecificsV2 {
  const chart = grailedTree.kindOf(categoryId)?.sizes
  if (!chart) return {}
  const options = sizesOf(chart, systemsIn('US', chart)).map((size) => ({ id: size, display: size }))
  return byId([field('size', 'Size', byId(options), REQUIRED)])
}

export const grailedSize = sizeMapper((size) => size, 'US')
