import type {
  CategorySpecificOption,
  CategorySpecificRules,
  CategorySpecificsV2,
  CategorySpecificV2,
} from '#/model/taxonomy/categorySpecifics'
import type { Country } from './Country'
import type { SizeChart } from './tables/sizeCharts'

/** The general size, by the names that the seller saw. */
interface ChosenSize {
  size: string
  type?: string
  country: Country
}

export type FieldValue = [fieldId: string, value: string]

/** Where a size and its scale or type go among a marketplace's fields. Nothing if it has no such size. */
export type SizeMapper = (chart: SizeChart, chosen: ChosenSize) => { size?: FieldValue; scale?: FieldValue }

type Options = Record<string, CategorySpecificOption>

export const byId = <Entry extends { id: string }>(entries: Entry[]): Record<string, Entry> =>
  Object.fromEntries(entries.map((entry) => [entry.id, entry]))

export function field(
  id: string,
  display: string,
  options: Options = {},
  rules: CategorySpecificRules = {},
): CategorySpecificV2 {
  const selectionMode = Object.keys(options).length > 0 ? 'SelectionOnly' : 'FreeText'
  return {
    id,
    display,
    options,
    rules: { fieldOptions: { minValues: 0, maxValues: 1, selectionMode, ...rules } },
  }
}

export const REQUIRED = { minValues: 1 }

/** A field whose options name its scales, followed by those scales as embedded entries. */
export function withScales(owner: CategorySpecificV2, scales: CategorySpecificV2[]): CategorySpecificsV2 {
  return byId([
    { ...owner, options: byId(scales.map(({ id, display }) => ({ id, display }))) },
    ...scales.map((scale) => ({ ...scale, rules: { ...scale.rules, embedded: true }, path: [owner.id] })),
  ])
}
