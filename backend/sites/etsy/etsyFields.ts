/*
 * Works out the fields that an Etsy category asks for, and maps a seller's size to an option of
 * those fields. Both sides build their identifiers with `sizeOptions` and `scaleId`, so `etsySize`
 * picks options that `etsyFields` has offered.
 */
import { type CategorySpecificsV2, getScaleFieldName } from '#/model/taxonomy/categorySpecifics'
import { numericId } from '../../catalogue/inventedId'
import { byId, field, REQUIRED, type SizeMapper, withScales } from '../../catalogue/MarketplaceFields'
import { convertSize, sizesOf, systemsOf } from '../../catalogue/sizes'
import type { SizeChart, SizeSystem } from '../../catalogue/tables/sizeCharts'
import type { Trait } from '../../catalogue/tables/traits'
import { etsyTree } from './etsyTree'

const SIZE_ID = '100'

const idOf = (name: string) => numericId('etsy', name)

/** Rising numbers, since the app shows numbered options in that order. */
const optionsOf = (owner: string, values: string[] = []) =>
  values.map((display, place) => ({ id: String(Number(idOf(owner)) + place), display }))

const sizeOptions = (chart: SizeChart, system: SizeSystem) => optionsOf(system, sizesOf(chart, [system]))

const scaleId = (system: SizeSystem) => `scale_${system}`

function sizeFields(chart: SizeChart): CategorySpecificsV2 {
  // Makes a field for each size system of the chart, with that system's sizes as its options.
  const scales = systemsOf(chart).map((system) =>
    field(scaleId(system), system, byId(sizeOptions(chart, system))),
  )
  // The size field starts with the first system's options. A choice of scale is added when the
  // chart has several systems.
  const size = field(SIZE_ID, 'Size', scales[0]?.options, REQUIRED)
  return scales.length > 1 ? withScales(size, scales) : byId([size])
}

function traitFields({ name, values, units, limit = 1 }: Trait): CategorySpecificsV2 {
  const own = field(idOf(name), name, byId(optionsOf(name, values)), { maxValues: limit })
  return units
    ? withScales(
        own,
        units.map((unit) => field(idOf(unit), unit)),
      )
    : byId([own])
}

export function etsyFields(categoryId: string): CategorySpecificsV2 {
  const { sizes, traits = [] } = etsyTree.kindOf(categoryId) ?? {}
  // A trait with neither values nor units has nothing to choose from, and one with `after` is left
  // out too.
  const asked = traits.filter(({ values, units, after }) => (values || units) && !after)
  return Object.assign({}, sizes && sizeFields(sizes), ...asked.map(traitFields))
}

export const etsySize: SizeMapper = (chart, { size, country }) => {
  const systems = systemsOf(chart)
  const found = convertSize(chart, country, size, systems)
  // The option is found by its displayed text. A size that cannot be converted, or is not in the
  // list, maps to nothing.
  const option = found && sizeOptions(chart, found.system).find(({ display }) => display === found.size)
  if (!found || !option) return {}
  return {
    size: [SIZE_ID, option.id],
    scale: systems.length > 1 ? [getScaleFieldName(SIZE_ID), scaleId(found.system)] : undefined,
  }
}
