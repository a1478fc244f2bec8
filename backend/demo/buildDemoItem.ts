/*
 * Builds a whole item from one demo row and writes no document itself. Blank form values come
 * first, then the general details; those are copied into the listings, and each site then adds its
 * category, its fields and its own completion. The steps work on one shared item object, so a
 * later one sees or overwrites what an earlier one left.
 */
import { get, set } from 'es-toolkit/compat'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import { getInitGeneralDetails } from '#/model/initial/getInitGeneralDetails'
import type { GeneralDetails } from '#/model/item/GeneralDetails'
import type { Item } from '#/model/item/Item'
import type { ItemImage } from '#/model/item/ItemImage'
import { staticOverrides } from '#/model/staticOverrides'
import { categoryAt } from '../catalogue/categories'
import type { SiteAccount } from '../sites/frame/SiteAccounts'
import type { SiteName } from '../sites/frame/SiteName'
import { SITE_NAMES, SITES } from '../sites/sites'
import { type DemoRow, daysAgo } from './demoInventory'
import { fileInCatalogue } from './fileInCatalogue'

/** The item as the editor would have saved it, ready to be listed. */
export function buildDemoItem(
  row: DemoRow,
  ids: { itemID: string; userID: string },
  accountAt: (site: SiteName) => SiteAccount,
  photo: ItemImage,
  closeUps: ItemImage[] = [],
): Item {
  const item: Item = {
    ...getInitFormValues(),
    ...ids,
    status: row.listedOn ? { complete: true } : { inProgress: true },
    labels: row.labels ?? [],
    generalDetails: buildGeneralDetails(row, photo),
    dateCreated: daysAgo(row.daysOld),
    dateLastModified: daysAgo(row.sale?.daysAgo ?? row.daysOld),
  }

  const read = (path: string): unknown => get(item, path)
  for (const [generalPath, copies] of Object.entries(staticOverrides)) {
    // `read` looks at the item as it is now, so a map also sees values set by earlier copies. The
    // clone keeps a listing from sharing arrays or objects with the general details.
    for (const { path, map } of copies) set(item, path, structuredClone(map(read(generalPath), read)))
  }
  // Comes after the copying, so that this photo is what stays in every listing.
  for (const { overrides } of Object.values(item.listings)) overrides.images = [photo]
  for (const site of SITE_NAMES) {
    fileInCatalogue(site, item.listings, row)
    // Runs after the filing, so a site's `complete` finds the category and fields already in
    // place.
    SITES[site].demo?.complete?.(item.listings, row, { account: accountAt(site), closeUps })
  }
  return item
}

function buildGeneralDetails(row: DemoRow, photo: ItemImage): GeneralDetails {
  const { title, description = '', sku, brand, size, tags = [], look, money, ounces } = row
  const categoryV2 = categoryAt(row.category)
  // The blank details are spread first, so the row's values win. A sale makes the quantity 0
  // whatever `units` says; otherwise the sneaker's 3 units give '3' and a row without `units`
  // gives '1'.
  return {
    ...getInitGeneralDetails(),
    title,
    description,
    sku,
    brand,
    categoryV2,
    size: { categoryId: categoryV2.id, option: size ? { label: size, value: size } : null, scale: null },
    tags,
    images: [photo],
    condition: look[0],
    primaryColor: look[1],
    price: String(money[0]),
    cost: String(money[1]),
    quantity: String(row.sale ? 0 : (row.units ?? 1)),
    weight: { pounds: String(Math.floor(ounces / 16)), ounces: String(ounces % 16) },
    dimensions: { length: '14', width: '10', height: '5' },
    zipCode: '97214',
  }
}
