import { lookUp } from '#/model/lookUp'
import type { SiteName } from '../sites/frame/SiteName'
import { SITES } from '../sites/sites'
import { brandByName } from './brands'
import { type Catalogue, treeIn } from './Catalogue'
import { CategoryTree } from './CategoryTree'
import type { Country } from './Country'
import { numericId } from './inventedId'
import { KINDS } from './tables/goods'

const GENERAL = 'tralix'

const generalCatalogue: Catalogue = {
  tree: new CategoryTree({ pathOf: ({ names }) => names, idOf: (path) => numericId(GENERAL, ...path) }),
  fields: () => ({}),
  mapSize: () => ({}),
  brandValue: brandByName,
}

/** The app's own catalogue or a marketplace's, by the name in a request. */
export function catalogueOf(name: string): Catalogue | undefined {
  return name === GENERAL ? generalCatalogue : lookUp(SITES, name)?.catalogue
}

export function treeOf(name: string, country: Country): CategoryTree | undefined {
  const catalogue = catalogueOf(name)
  return catalogue && treeIn(country, catalogue)
}

/** By a path of the app's own names, such as "Men > Shoes > Boots". */
export const kindAt = (generalPath: string) => KINDS.find(({ names }) => names.join(' > ') === generalPath)

/** A catalogue's leaf for such a path. */
export function categoryAt(
  generalPath: string,
  catalogue: SiteName | typeof GENERAL = GENERAL,
  country: Country = 'US',
) {
  const category = treeOf(catalogue, country)?.leafFor(kindAt(generalPath))
  if (!category) throw new Error(`The catalogue of ${catalogue} has nothing for ${generalPath}.`)
  return category
}
