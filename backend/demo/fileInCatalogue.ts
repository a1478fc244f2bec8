/*
 * Finds the marketplace's own category for a row's kind of goods, then writes brand, size and
 * required answers into that site's listing in place. Where there is no such category, the listing
 * stays untouched.
 */
import { setWith } from 'es-toolkit/compat'
import type { Item } from '#/model/item/Item'
import { categorySpecificKeys } from '#/model/taxonomy/categorySpecifics'
import { kindAt } from '../catalogue/categories'
import type { SiteName } from '../sites/frame/SiteName'
import { SITES } from '../sites/sites'
import type { DemoRow } from './demoInventory'

/** Gives a listing the category, brand, size and required fields of its marketplace, if that sells such goods. */
export function fileInCatalogue(site: SiteName, listings: Item['listings'], row: DemoRow): void {
  const { catalogue, demo } = SITES[site]
  const categoryV2 = catalogue.tree.leafFor(kindAt(row.category))
  if (!categoryV2) return

  const { overrides, categorySpecifics } = listings[site]
  const { brand, size } = row
  Object.assign(overrides, { categoryV2, brand: brand && catalogue.brandValue(brand) })

  const chart = catalogue.tree.kindOf(categoryV2.id)?.sizes
  const sizeFields = size && chart ? catalogue.mapSize(chart, { size, country: 'US' }) : {}
  // Size fields come first, so a site's own answer to the same field replaces them.
  const answers = [
    ...Object.values(sizeFields).filter((answer) => answer !== undefined),
    ...(demo?.answers?.(row, categoryV2, listings) ?? []),
  ]
  // The customizer makes missing levels plain objects; otherwise a numeric id would create an
  // array.
  for (const [fieldId, value] of answers)
    setWith(categorySpecifics, categorySpecificKeys(categoryV2.id, fieldId), value, (level) => level ?? {})
}
