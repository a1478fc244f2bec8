/*
 * Offers the sizes and genders that a Kidizen item must name. The form check uses the same sizesIn
 * and GENDERS, so what is offered and what is accepted stay in step.
 */
import { capitalize } from 'es-toolkit'
import type { CategorySpecificsV2 } from '#/model/taxonomy/categorySpecifics'
import { byId, field, REQUIRED } from '../../catalogue/MarketplaceFields'
import { sizeMapper, sizesOf, systemsIn } from '../../catalogue/sizes'
import { kidizenTree } from './kidizenTree'

export const GENDERS = ['girl', 'boy', 'unisex']

export function sizesIn(categoryId: string): string[] {
  const chart = kidizenTree.kindOf(categoryId)?.sizes
  // A category without a chart still gets one size, because the size is required everywhere.
  return chart ? sizesOf(chart, systemsIn('US', chart)) : ['One Size']
}

/** Every item has a size and a gender. An option is Kidizen's own value behind the name of its field. */
export function kidizenFields(categoryId: string): CategorySpecificsV2 {
  if (!kidizenTree.kindOf(categoryId)) return {}
  // The size 4T gets the identifier "size:4T", the form that kidizenSize below also produces.
  const sizes = sizesIn(categoryId).map((size) => ({ id: `size:${size}`, display: size }))
  const genders = GENDERS.map((gender) => ({ id: `gender:${gender}`, display: capitalize(gender) }))
  return byId([
    field('size', 'Size', byId(sizes), REQUIRED),
    field('gender', 'Gender', byId(genders), REQUIRED),
  ])
}

export const kidizenSize = sizeMapper((size) => `size:${size}`, 'US')
