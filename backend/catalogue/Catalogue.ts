import type { CategorySpecificsV2 } from '#/model/taxonomy/categorySpecifics'
import type { BrandValue } from './brands'
import type { CategoryTree } from './CategoryTree'
import type { Country } from './Country'
import type { SizeMapper } from './MarketplaceFields'

/** The seller for whom a category's fields are made. */
export interface FieldsAsker {
  country: Country
  /** The seller's connection document of this marketplace, where the web app wrote one. */
  connection?: object
}

/** What the web API tells of a marketplace's categories, fields, sizes and brands. */
export interface Catalogue {
  tree: CategoryTree
  /** Where British sellers see another one. */
  britishTree?: CategoryTree
  fields(categoryId: string, asker: FieldsAsker): CategorySpecificsV2
  mapSize: SizeMapper
  /** The sizes are not the web API's to know: it chooses among those that the app has sent. */
  isToldSizes?: true
  brandValue: BrandValue
}

export const treeIn = (country: Country, { tree, britishTree = tree }: Catalogue) =>
  country === 'UK' ? britishTree : tree
