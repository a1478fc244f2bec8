/*
 * Builds the form fields that a Vinted category asks for, with the options of each. A category id
 * is looked up in the tree, and its kind's names, traits and size chart decide which fields
 * appear. Options come from the shared condition, colour and size tables or from literal lists,
 * and are keyed by the text shown. The size mapper at the end goes through the same two helpers as
 * the size options, so a mapped size gets the id that the form offers.
 */
import { compact, keyBy } from 'es-toolkit'
import type { CategorySpecificOption, CategorySpecificsV2 } from '#/model/taxonomy/categorySpecifics'
import { colorsMap } from '#/model/taxonomy/colorsMap'
import { conditions } from '#/model/taxonomy/conditions/vinted'
import { numericId } from '../../catalogue/inventedId'
import { byId, field, REQUIRED } from '../../catalogue/MarketplaceFields'
import { sizeMapper, systemsIn } from '../../catalogue/sizes'
import type { SizeChart, SizeSystem } from '../../catalogue/tables/sizeCharts'
import { TRAITS } from '../../catalogue/tables/traits'
import { vintedTree } from './vintedTree'

/** Under their names: keys that are numbers would be shown in the order of those. */
const inOrder = (options: CategorySpecificOption[]) => keyBy(options, ({ display }) => display)

const option = (display: string) => ({ id: numericId('vinted', display), display })

const named = (names: string[]) => inOrder(names.map(option))

/**
 * Size 8 of the UK system becomes "UK 8" and 32 of Waist becomes "W32"; other systems keep the
 * bare size.
 */
const sizeName = (system: SizeSystem, size: string) =>
  ({ UK: `UK ${size}`, Waist: `W${size}` })[system as string] ?? size

const sizeNames = (chart: SizeChart) =>
  systemsIn('UK', chart).flatMap(
    (system) => chart.systems[system]?.map((size) => sizeName(system, size)) ?? [],
  )

const CONDITIONS = inOrder(conditions.map(({ value, label }) => ({ id: String(value), display: label })))

/**
 * The general colour's key supplies the text and its Vinted entry supplies the id. Each replace
 * changes the first occurrence only.
 */
const COLOURS = inOrder(
  Object.entries(colorsMap).map(([general, { vinted }]) => ({
    id: vinted,
    display: general.replace('t_', '').replace('Gray', 'Grey').replace('color', 'colour'),
  })),
)

const YES_OR_NO = byId([
  { id: 'true', display: 'Yes' },
  { id: 'false', display: 'No' },
])

export function vintedFields(categoryId: string): CategorySpecificsV2 {
  const kind = vintedTree.kindOf(categoryId)
  // An id that the tree does not know yields no fields, not an error.
  if (!kind) return {}
  const { names, traits, sizes } = kind
  const materials = traits.find(({ name }) => name === 'Material')?.values
  // Compared by identity: a kind carrying a copy of this list would not count as a book.
  const isBook = traits === TRAITS.book
  const isGame = names.includes('Video Games')

  return byId(
    compact([
      !isBook && field('brand', 'Brand', {}, REQUIRED),
      sizes && field('size', 'Size', named(sizeNames(sizes)), REQUIRED),
      field('condition', 'Condition', CONDITIONS, REQUIRED),
      !isBook && field('color', 'Colour', COLOURS, { ...REQUIRED, maxValues: 2 }),
      isBook && field('isbn', 'ISBN', {}, REQUIRED),
      isGame && field('video_game_platform', 'Platform', named(['Arcadia', 'Pocket Pixel', 'PC']), REQUIRED),
      isGame && field('video_game_rating', 'Content Rating', named(['PEGI 3', 'PEGI 12', 'PEGI 18'])),
      traits === TRAITS.clothing && field('measurements_field', 'Measurements'),
      materials && field('material', 'Material', named(materials), { maxValues: 3 }),
      names.includes('Accessories') && field('unisex_catalog', 'Unisex', YES_OR_NO),
    ]),
  )
}

export const vintedSize = sizeMapper((size, system) => option(sizeName(system, size)).id, 'UK')
