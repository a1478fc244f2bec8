import { uniq } from 'es-toolkit'
import type { Country } from './Country'
import type { SizeMapper } from './MarketplaceFields'
import type { SizeChart, SizeSystem } from './tables/sizeCharts'

export const systemsOf = (chart: SizeChart) => Object.keys(chart.systems) as SizeSystem[]

/** The systems in use in a country: its own numbers, and whatever belongs to no country. */
export const systemsIn = (country: Country, chart: SizeChart) =>
  systemsOf(chart).filter((system) => system === country || !['US', 'UK', 'EU'].includes(system))

export const sizesOf = (chart: SizeChart, systems: SizeSystem[]) =>
  uniq(systems.flatMap((system) => chart.systems[system] ?? []))

/** A size of the seller's country in one of the wanted systems: its own if possible, else the last. */
export function convertSize(chart: SizeChart, country: Country, size: string, wanted: SizeSystem[]) {
  const own = systemsIn(country, chart).find((system) => chart.systems[system]?.includes(size))
  const system = own && (wanted.includes(own) ? own : wanted.at(-1))
  const converted = own && system && chart.systems[system]?.[chart.systems[own]?.indexOf(size) ?? -1]
  return system && converted ? { system, size: converted } : undefined
}

/** For a catalogue whose one field "size" holds the systems of one country: the site's own, else the seller's. */
export const sizeMapper =
  (optionId: (size: string, system: SizeSystem) => string, siteCountry?: Country): SizeMapper =>
  (chart, { size, country }) => {
    const found = convertSize(chart, country, size, systemsIn(siteCountry ?? country, chart))
    return found ? { size: ['size', optionId(found.size, found.system)] } : {}
  }
