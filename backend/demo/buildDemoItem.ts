import { randomInt } from 'node:crypto'
import { pick } from 'es-toolkit/object'
import { localSiteOrigin } from '#/core/settings/localAddress'
import { getInitFormValues } from '#/item/initial/getInitFormValues'
import { getInitGeneralDetails } from '#/item/initial/getInitGeneralDetails'
import type { GeneralDetails } from '#/model/item/GeneralDetails'
import type { StoredItem } from '#/model/item/Item'
import type { ItemImage } from '#/model/item/ItemImage'
import type { ListingOverrides, StoredListing } from '#/model/item/Listing'
import { colorsMapper, conditionMapperAsString } from '#/model/taxonomy/mappers'
import { categoryAt } from '../catalogue/categories'
import { randomId } from '../randomId'
import { SITES, type SiteName } from '../sites/frame/siteCatalogue'
import type { DemoRow } from './demoInventory'
import { fileInCatalogues } from './fileInCatalogues'

const daysAgo = (days: number) => Date.now() - days * 86_400_000

export function buildDemoItem(
  row: DemoRow,
  ids: { itemID: string; userID: string },
  photo: ItemImage,
): StoredItem {
  const generalDetails = buildGeneralDetails(row, photo)
  const item = {
    ...getInitFormValues(),
    ...ids,
    status: row.listedOn ? { complete: true } : { inProgress: true },
    labels: row.labels ?? [],
    generalDetails,
    dateCreated: daysAgo(row.daysOld),
    dateLastModified: daysAgo(row.sale?.daysAgo ?? row.daysOld),
  }
  // The app builds such an item's listings from its general details when it loads it.
  if (row.isOldest) return { ...item, version: undefined, listings: {} }

  for (const [marketplace, listing] of Object.entries(item.listings)) {
    Object.assign(listing.overrides, overridesOn(marketplace, generalDetails))
  }
  fileInCatalogues(item.listings, row)
  // eBay alone keeps the price with its format.
  const { overrides, marketplaceSpecifics } = item.listings.ebay
  Object.assign(marketplaceSpecifics.pricingFormatDetails?.fixedPrice ?? {}, {
    buyItNowPrice: overrides.price,
  })
  overrides.price = undefined

  for (const site of row.listedOn ?? []) Object.assign(item.listings[site], historyOn(site, row))
  return item
}

function buildGeneralDetails(row: DemoRow, photo: ItemImage): GeneralDetails {
  const { title, description = '', sku, brand, size, tags = [], look, money, ounces } = row
  const categoryV2 = categoryAt(row.category)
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

/** The copies of general values that the item editor keeps in every listing. */
function overridesOn(marketplace: string, general: GeneralDetails): ListingOverrides {
  const condition = conditionMapperAsString(marketplace)(general.condition)
  return {
    ...pick(general, [
      'title',
      'description',
      'images',
      'brand',
      'sku',
      'price',
      'quantity',
      'weight',
      'dimensions',
    ]),
    condition: typeof condition === 'string' ? condition : '',
    primaryColor: colorsMapper(marketplace)(general.primaryColor),
  }
}

function historyOn(site: SiteName, { daysOld, sale, money }: DemoRow): StoredListing {
  const listedID = String(randomInt(1e11, 1e12))
  const dateListed = daysAgo(daysOld)
  const listed: StoredListing = {
    status: { listed: true },
    listedID,
    listingURL: localSiteOrigin(site) + SITES[site].listingPath(listedID),
    dateListed,
    lastDateListed: [dateListed],
    lastStatusDate: { listed: dateListed },
  }
  if (!sale) return listed

  const dateSold = daysAgo(sale.daysAgo)
  if (sale.on !== site) {
    const lastStatusDate = { listed: dateListed, delisted: dateSold }
    return { ...listed, status: { delisted: true }, listedID: null, listingURL: '', lastStatusDate }
  }
  return {
    ...listed,
    status: { sold: true },
    lastStatusDate: { listed: dateListed, sold: dateSold },
    dateSold,
    sales: [
      {
        id: randomId(),
        source: 'listingSale',
        marketplace: site,
        quantity: 1,
        date_listed: dateListed,
        date_sold: dateSold,
        price_sold: sale.price,
        product_cost: money[1],
        marketplace_fees: sale.fees,
        shipping_cost: sale.shipping,
      },
    ],
  }
}
