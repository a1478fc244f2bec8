import { snakeCase } from 'es-toolkit'
import { numericId } from '../../catalogue/inventedId'
import type { FieldValue, SizeMapper } from '../../catalogue/MarketplaceFields'
import { convertSize, sizesOf, systemsOf } from '../../catalogue/sizes'
import type { Kind } from '../../catalogue/tables/goods'
import type { SizeChart } from '../../catalogue/tables/sizeCharts'
import { TRAITS, type Trait } from '../../catalogue/tables/traits'

export type Choice = { id: string; label: string }

/** A control of the submit page. Its value comes back as "preduct_" and its name. */
export interface DraftField {
  name: string
  label: string
  isRequired?: boolean
  /** Without any, it takes a text. */
  choices?: Choice[]
  /** How many of the choices may be given, as a list. */
  limit?: number
  /** Of the size alone, whose choices are those of one unit. */
  units?: (Choice & { choices: Choice[] })[]
}

const COLORS =
  `Beige Black Blue Brown Gold Gray Green Multicolour Orange Pink Purple Red Silver White Yellow`.split(' ')

const choice = (group: string, label: string): Choice => ({ id: numericId('vestiaire', group, label), label })

const sizeField = (chart: SizeChart): DraftField => ({
  name: 'size_unit',
  label: 'Size',
  isRequired: true,
  units: systemsOf(chart).map((system) => ({
    ...choice('unit', system),
    choices: sizesOf(chart, [system]).map((size) => choice(system, size)),
  })),
})

const traitField = ({ name, values, limit, units }: Trait): DraftField =>
  units
    ? { name: `dimension_${snakeCase(name)}`, label: `${name} (in)` }
    : { name: snakeCase(name), label: name, choices: values?.map((value) => choice(name, value)), limit }

export function fieldsOf({ sizes, traits }: Kind): DraftField[] {
  return [
    ...(sizes ? [sizeField(sizes)] : []),
    { name: 'color', label: 'Color', isRequired: true, choices: COLORS.map((each) => choice('Color', each)) },
    ...traits.filter(({ after }) => !after).map(traitField),
  ]
}

/** The photos that a draft must have, in their order. */
export const photosOf = ({ traits }: Kind) =>
  traits === TRAITS.shoes ? ['Side', 'Sole', 'Brand label'] : ['Front', 'Detail', 'Brand label']

export const vestiaireSize: SizeMapper = (chart, { size, country }) => {
  const found = convertSize(chart, country, size, systemsOf(chart))
  if (!found) return {}
  return {
    size: ['size_unit', choice(found.system, found.size).id],
    scale: ['size_unit_scale', choice('unit', found.system).id],
  }
}

export const demoColor = (general: string): FieldValue => [
  'color',
  choice('Color', COLORS.find((name) => general === `t_${name}`) ?? 'Multicolour').id,
]
