/*
 * Lists a demo item on each site that its row names, and writes the matching past into the item's
 * own listings. The site's page comes first, because the history takes its id and address from it.
 * The item is changed in place and not saved, so the caller has to store it afterwards.
 */
import { getImageURLToList } from '#/model/images/imageURLs'
import type { Item } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import type { Backend } from '../Backend'
import { randomId } from '../randomId'
import type { ListingContent, SiteListing } from '../sites/frame/SiteListings'
import type { SiteName } from '../sites/frame/SiteName'
import { listingUrlOf } from '../sites/sites'
import { type DemoRow, daysAgo } from './demoInventory'

/** Gives the item its past on each marketplace, and each of its listings a page there under that user name. */
export function putOnSites(backend: Backend, username: string, row: DemoRow, item: Item): void {
  for (const site of row.listedOn ?? []) {
    const account = backend.siteAccounts.open(site, username)
    const listing = backend.siteListings.create(account, backend.siteListings.newId(site), {
      ...pageOf(item, site, row),
      status: row.sale ? 'delisted' : 'live',
    })
    // `Object.assign` replaces only the fields it is given, so the listing keeps its `overrides`
    // and category answers.
    Object.assign(item.listings[site], historyOf(listing, row), {
      marketplaceAccount: { id: account.id, username, email: account.email },
    })
  }
}

function pageOf({ generalDetails, listings }: Item, site: SiteName, row: DemoRow): ListingContent {
  // The marketplace's own price goes before the general one. The defaults step in only for
  // `undefined`, and a price of '45' is shown as '$45.00'.
  const { price = generalDetails.price, quantity = '1', categoryV2 } = listings[site].overrides
  return {
    title: row.title,
    description: row.description,
    price: `$${Number(price).toFixed(2)}`,
    size: row.size,
    details: {
      Brand: row.brand,
      Category: categoryV2?.displayPath?.join(' > ') ?? row.category,
      Quantity: String(quantity),
    },
    photos: generalDetails.images.map((image) => getImageURLToList(image)),
  }
}

/**
 * There are three outcomes: without a sale the listing is live, with a sale on another site it is
 * delisted, and with a sale on this site it is sold and has one sale record.
 */
function historyOf(listing: SiteListing, { daysOld, sale, money }: DemoRow): StoredListing {
  const { site, id: listedID } = listing
  const dateListed = daysAgo(daysOld)
  const listed: StoredListing = {
    status: { listed: true },
    listedID,
    listingURL: listingUrlOf(listing, 'US'),
    dateListed,
    lastDateListed: [dateListed],
    lastStatusDate: { listed: dateListed },
  }
  if (!sale) return listed

  // A row's `sale.daysAgo` must not exceed its `daysOld`, or the sale would come before the
  // listing. Nothing here checks it.
  const dateSold = daysAgo(sale.daysAgo)
  // The sale elsewhere ended this listing at the same moment, so it gives up its id and address
  // but keeps the date on which it was listed.
  if (sale.on !== site) {
    const lastStatusDate = { listed: dateListed, delisted: dateSold }
    return { ...listed, status: { delisted: true }, listedID: null, listingURL: '', lastStatusDate }
  }
  // `money` holds the asked price and then the cost, so the record takes its cost from there and
  // the price paid from `sale`.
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
