/*
 * Works out which fields a Depop category asks for, and numbers its sizes. The number of a size is
 * computed from its text by variantId, which the form, the size mapper and the check of a posted
 * product all share. If one of them numbered sizes differently, a size chosen in the form would be
 * refused on posting.
 */
import { kebabCase } from 'es-toolkit'
import type { CategorySpecificsV2 } from '#/model/taxonomy/categorySpecifics'
import type { FieldsAsker } from '../../catalogue/Catalogue'
import { numericId } from '../../catalogue/inventedId'
import { byId, field, REQUIRED } from '../../catalogue/MarketplaceFields'
import { sizeMapper, sizesOf, systemsIn, systemsOf } from '../../catalogue/sizes'
import type { SizeChart } from '../../catalogue/tables/sizeCharts'
import type { Trait } from '../../catalogue/tables/traits'
import { depopTree } from './depopTree'

const variantId = (size: string) => numericId('depop', size)

/**
 * A number cannot be turned back into its text, so the sizes of the chart are numbered again until
 * one matches. The caller has no country to narrow the systems by. The result is undefined when
 * nothing matches.
 */
export const sizeOfVariant = (chart: SizeChart, id: string) =>
  sizesOf(chart, systemsOf(chart)).find((size) => variantId(size) === id)

/** A numbered size, attributes to choose from, and the quantity that the app leaves out. */
export function depopFields(categoryId: string, { country }: FieldsAsker): CategorySpecificsV2 {
  const kind = depopTree.kindOf(categoryId)
  if (!kind) return {}
  const sizes = kind.sizes ? sizesOf(kind.sizes, systemsIn(country, kind.sizes)) : []
  // Under their numbers as keys they would lose their order.
  const variants = Object.fromEntries(
    sizes.map((size) => [`size-${size}`, { id: variantId(size), display: size }]),
  )
  // A trait without a list of values, or one that has an after, gets no field.
  return byId([
    ...(kind.sizes ? [field('size', 'Size', variants, REQUIRED)] : []),
    ...kind.traits.filter(({ values, after }) => values && !after).map(attributeField),
    field('quantity', 'Quantity'),
  ])
}

/**
 * A trait called Body Fit would become attribute_body-fit, and it takes one value unless it sets a
 * limit.
 */
function attributeField({ name, values = [], limit = 1 }: Trait) {
  const options = byId(values.map((display) => ({ id: kebabCase(display), display })))
  return field(`attribute_${kebabCase(name)}`, name, options, { maxValues: limit })
}

export const depopSize = sizeMapper(variantId)
