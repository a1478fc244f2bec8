/*
 * Describes the size field of a category and translates a catalogue size into it. Both sides build
 * option ids with `optionId`, so a mapped size matches an option of the form.
 */
import { type CategorySpecificsV2, getScaleFieldName } from '#/model/taxonomy/categorySpecifics'
import { byId, field, REQUIRED, type SizeMapper, withScales } from '../../catalogue/MarketplaceFields'
import { convertSize, sizesOf, systemsIn } from '../../catalogue/sizes'
import { poshmarkTree } from './poshmarkTree'

const optionId = (size: string) => `size-${size}`

/** Poshmark asks for the size alone: one of its own, or the seller's words. */
export function poshmarkFields(categoryId: string): CategorySpecificsV2 {
  // A category without a size chart has no fields at all.
  const chart = poshmarkTree.kindOf(categoryId)?.sizes
  if (!chart) return {}
  const options = sizesOf(chart, systemsIn('US', chart)).map((size) => ({
    id: optionId(size),
    display: size,
  }))
  return withScales(field('size', 'Size', byId(options), REQUIRED), [
    field('standard', 'Standard', byId(options)),
    field('customSize', 'Custom'),
  ])
}

/**
 * A size found in the US systems is given as an option id, such as "size-M", with the scale
 * "standard". One that is not found keeps the seller's text with the scale "customSize".
 */
export const poshmarkSize: SizeMapper = (chart, { size, country }) => {
  const found = convertSize(chart, country, size, systemsIn('US', chart))
  return {
    size: ['size', found ? optionId(found.size) : size],
    scale: [getScaleFieldName('size'), found ? 'standard' : 'customSize'],
  }
}
