import { numericId } from '../../catalogue/inventedId'
import type { SizeMapper } from '../../catalogue/MarketplaceFields'
import { convertSize, sizesOf, systemsIn } from '../../catalogue/sizes'
import type { SizeChart } from '../../catalogue/tables/sizeCharts'
import { TRAITS, type Trait } from '../../catalogue/tables/traits'
import { mercariTree } from './mercariTree'

// Mercari's site tells these itself; its sizes are a static file.

export interface MercariField {
  id: string
  name: string
  isRequired: boolean
  maxValues: number
  values: { id: string; name: string; opensFields: boolean }[]
}

const REQUIRED_TRAITS = ['Focus']

const ALL_TRAITS: Trait[] = [...new Set(Object.values(TRAITS).flat())]

const idOf = (name: string) => numericId('mercari', name)

/** One value at most: a field that follows a value is shown only while a field holds exactly that. */
const toField = ({ name, values = [] }: Trait): MercariField => ({
  id: idOf(name),
  name,
  isRequired: REQUIRED_TRAITS.includes(name),
  maxValues: 1,
  values: values.map((value) => ({
    id: idOf(value),
    name: value,
    opensFields: ALL_TRAITS.some(({ after }) => after === value),
  })),
})

export function mercariItemFields(categoryId: string): MercariField[] {
  const traits = mercariTree.kindOf(categoryId)?.traits ?? []
  return traits.filter(({ values, after }) => values && !after).map(toField)
}

export const mercariFieldsOpenedBy = (valueId: string): MercariField[] =>
  ALL_TRAITS.filter(({ after }) => after && idOf(after) === valueId).map(toField)

/** Rising numbers, since the app shows numbered options in that order. */
function sizeList(chart: SizeChart) {
  const names = sizesOf(chart, systemsIn('US', chart))
  const first = Number(idOf(names.join()))
  return names.map((name, place) => ({ id: first + place, name }))
}

/** By category; one without sizes has no entry. */
export const MERCARI_SIZES = Object.fromEntries(
  mercariTree.leaves().flatMap(({ id }) => {
    const chart = mercariTree.kindOf(id)?.sizes
    return chart ? [[id, sizeList(chart)] as const] : []
  }),
)

export const mercariSize: SizeMapper = (chart, { size, country }) => {
  const found = convertSize(chart, country, size, systemsIn('US', chart))
  const option = sizeList(chart).find(({ name }) => name === found?.size)
  return option ? { size: ['Size', String(option.id)] } : {}
}
