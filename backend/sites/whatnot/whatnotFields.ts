/*
 * Supplies Whatnot's category fields and translates sizes and conditions into the ids those fields
 * use. The form and the size mapper share one id builder, and the condition lookup checks against
 * the same table that fills the condition field, so the two sides stay in step.
 */
import { lookUp } from '#/model/lookUp'
import type { CategorySpecificsV2 } from '#/model/taxonomy/categorySpecifics'
import { tralixConditionToWhatnotMap } from '#/model/taxonomy/conditions/whatnot'
import type { FieldsAsker } from '../../catalogue/Catalogue'
import { byId, field } from '../../catalogue/MarketplaceFields'
import { sizeMapper, sizesOf, systemsIn } from '../../catalogue/sizes'
import { whatnotTree } from './whatnotTree'

const CONDITIONS = {
  'new-with-tags': 'New With Tags',
  'new-without-tags': 'New Without Tags',
  'new-with-defects': 'New With Defects',
  'pre-owned---excellent': 'Pre-owned - Excellent',
  'pre-owned---good': 'Pre-owned - Good',
  'pre-owned---fair': 'Pre-owned - Fair',
  'pre-owned---damaged': 'Pre-owned - Damaged',
}

const sizeId = (size: string) => `size-${size}`

/** Whatnot requires none of them. */
export function whatnotFields(categoryId: string, { country }: FieldsAsker): CategorySpecificsV2 {
  // An unknown category or one without a chart still gets condition and brand, but no size field.
  const chart = whatnotTree.kindOf(categoryId)?.sizes
  const conditions = Object.entries(CONDITIONS).map(([id, display]) => ({ id, display }))
  const sizes = chart ? sizesOf(chart, systemsIn(country, chart)) : []
  return byId([
    field('condition', 'Condition', byId(conditions)),
    field('brand', 'Brand'),
    ...(chart
      ? [field('size', 'Size', byId(sizes.map((size) => ({ id: sizeId(size), display: size }))))]
      : []),
  ])
}

export const whatnotSize = sizeMapper(sizeId)

/**
 * Takes the first mapped slug that the form offers. With no such slug, the condition is returned
 * as it came.
 */
export const whatnotCondition = (condition: string) =>
  lookUp(tralixConditionToWhatnotMap, condition)?.find((slug) => slug in CONDITIONS) ?? condition
