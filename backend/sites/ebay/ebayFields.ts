/*
 * Works out the fields that an eBay category asks for in the seller's country. The category's kind
 * decides on sizes and traits, trading cards get their own conditions and grading fields, and the
 * seller's connection supplies her store categories. Most options pass through inOrder, which
 * prefixes their keys, so lists built here keep the order they are given in.
 */
import type { CategorySpecificsV2 } from '#/model/taxonomy/categorySpecifics'
import {
  parseStoreCategory,
  STORE_CATEGORY_2_KEY,
  STORE_CATEGORY_KEY,
} from '#/model/taxonomy/ebayStoreCategories'
import { tradingCardCategories } from '#/model/taxonomy/ebayTradingCards'
import type { FieldsAsker } from '../../catalogue/Catalogue'
import type { Country } from '../../catalogue/Country'
import { numericId } from '../../catalogue/inventedId'
import { byId, field, REQUIRED, type SizeMapper } from '../../catalogue/MarketplaceFields'
import { sizesOf, systemsIn } from '../../catalogue/sizes'
import type { SizeChart } from '../../catalogue/tables/sizeCharts'
import type { Trait } from '../../catalogue/tables/traits'
import { ebayTree, inBritishWords } from './ebayTree'

interface StoreCategory {
  id: string | number
  name: string
}

type Connection = { user?: { Store?: { Categories?: StoreCategory[] } } }

const REQUIRED_TRAITS = ['Movement', 'Focus', 'Author', 'Game']

const CONDITIONS = {
  1000: 'New with tags',
  1500: 'New without tags',
  1750: 'New with imperfections',
  2990: 'Pre-owned - Excellent',
  3000: 'Pre-owned - Good',
  3010: 'Pre-owned - Fair',
}

const CARD_CONDITIONS = { 2750: 'Graded', 4000: 'Ungraded' }

/** The grades that each grader gives. */
const GRADERS = {
  'Apex Card Grading': ['10', '9', '8', '7', '6'],
  'Keystone Authentication': ['10', '9.5', '9', '8.5', '8', 'Authentic'],
}

const OPEN = { selectionMode: 'FreeText' }

/** Keys that are whole numbers would be shown first, and size 10 before 9.5. */
const inOrder = (options: { id: string; display: string }[]) =>
  Object.fromEntries(options.map((option) => [`option:${option.id}`, option]))

/** eBay stores most values as their text. */
const named = (values: string[] = []) => inOrder(values.map((value) => ({ id: value, display: value })))

/**
 * Gives an option a number computed from its text. Equal text gives an equal number, and the
 * grading fields rely on that to point from a grade to its graders.
 */
const numbered = (display: string) => ({ id: numericId('ebay', display), display })

function conditionField(conditions: Record<string, string>) {
  // The codes are whole-number keys, which JavaScript lists in ascending order however the table
  // is written.
  const options = Object.entries(conditions).map(([id, display]) => ({ id, display }))
  return field('condition', 'Condition', byId(options), REQUIRED)
}

function sizeFields(chart: SizeChart, country: Country) {
  // The seller must give a size but may type one that is not in the list.
  const size = field('Size', 'Size', named(sizesOf(chart, systemsIn(country, chart))), {
    ...REQUIRED,
    ...OPEN,
  })
  // Only a chart with types asks for a size type, and it comes before the size.
  return chart.types ? [field('Size Type', 'Size Type', named(chart.types), REQUIRED), size] : [size]
}

function traitField(country: Country, trait: Trait) {
  // A trait without values stays undefined here, and named then makes an empty list of options.
  const values = country === 'UK' ? trait.values?.map(inBritishWords) : trait.values
  // Spreading false adds nothing, so a trait is required or open only when its condition holds.
  return field(trait.name, trait.name, named(values), {
    maxValues: trait.limit ?? 1,
    ...(REQUIRED_TRAITS.includes(trait.name) && REQUIRED),
    ...(trait.isOpen && OPEN),
  })
}

function gradingFields() {
  const graders = Object.entries(GRADERS)
  // Each grade appears once, highest first. Authentic is no number, counts as 0 and comes last:
  // 10, 9.5, 9, 8.5, 8, 7, 6, Authentic. The rules name the graders that give a grade, so 10 has
  // both, 9.5 only Keystone Authentication and 7 only Apex Card Grading.
  const grades = [...new Set(graders.flatMap(([, grades]) => grades))]
    .sort((a, b) => (Number(b) || 0) - (Number(a) || 0))
    .map((grade) => ({
      ...numbered(grade),
      rules: {
        parentValueID: graders
          .filter(([, given]) => given.includes(grade))
          .map(([name]) => numbered(name).id),
      },
    }))
  return [
    field('Professional Grader', 'Professional Grader', inOrder(Object.keys(GRADERS).map(numbered))),
    field('Grade', 'Grade', inOrder(grades)),
    field(
      'Card Condition',
      'Card Condition',
      inOrder(['Near Mint', 'Excellent', 'Very Good', 'Poor'].map(numbered)),
    ),
  ]
}

function storeFields(categories: StoreCategory[]) {
  // Both fields offer the same options, and nothing here stops a seller from choosing one category
  // twice.
  const options = inOrder(
    categories.map(({ id, name }) => ({ id: parseStoreCategory(name, id), display: name })),
  )
  return [
    field(STORE_CATEGORY_KEY, 'Store Category', options),
    field(STORE_CATEGORY_2_KEY, 'Second Store Category', options),
  ]
}

export function ebayFields(
  categoryId: string,
  { country, connection = {} }: FieldsAsker,
): CategorySpecificsV2 {
  // Every level of a connection may be missing. A seller without a store still gets both store
  // fields, with no options in them.
  const { user }: Connection = connection
  const kind = ebayTree.kindOf(categoryId)
  if (!kind) return {}
  // Decides both the set of conditions and whether the grading fields are added.
  const isCard = tradingCardCategories.includes(categoryId)

  return byId([
    conditionField(isCard ? CARD_CONDITIONS : CONDITIONS),
    ...(kind.sizes ? sizeFields(kind.sizes, country) : []),
    ...kind.traits.filter(({ after }) => !after).map((trait) => traitField(country, trait)),
    ...(isCard ? gradingFields() : []),
    field('upc', 'UPC'),
    ...storeFields(user?.Store?.Categories ?? []),
  ])
}

/** The general sizes are eBay's own, and it takes any text beside them. */
export const ebaySize: SizeMapper = ({ types }, { size, type = '' }) => ({
  size: ['Size', size],
  scale: types?.[0] ? ['Size Type', types.includes(type) ? type : types[0]] : undefined,
})
