/*
 * Builds items for benchmarks that work on data alone, starting from the form's initial values.
 * General details are filled first, then three listings, and last the eBay sale, which has to
 * overwrite what the listing step set. The values set here depend only on the index.
 */
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { Item } from '#/model/item/Item'

const DAY = 86_400_000
const START = Date.UTC(2025, 0, 1)

/** A filled-in item with fifteen listings: listed on three marketplaces, and every third one sold. */
export function sampleItem(index: number): Item {
  const item = getInitFormValues()
  // Spreads the items over 365 days and then starts again, so item 365 shares its date with item
  // 0.
  const created = START + (index % 365) * DAY
  const values = {
    title: `Wool coat ${index}`,
    description: 'A warm coat of pure wool, worn for one winter. '.repeat(4),
    brand: 'Acme',
    price: '49.50',
    images: [0, 1, 2, 3].map((n) => ({
      version: 3,
      id: `images/u/${index}-${n}.jpg`,
      originalMaxDimension: 2000,
    })),
    categoryV2: { id: '57', path: ['1', '57'], displayName: 'Coats', displayPath: ['Women', 'Coats'] },
  }
  Object.assign(item, { itemID: `item${index}`, status: { complete: true }, dateCreated: created })
  Object.assign(item.generalDetails, values, { cost: '12', tags: ['wool'], condition: 't_preowned' })

  for (const marketplace of ['ebay', 'poshmark', 'mercari'] as const) {
    const listing = item.listings[marketplace]
    // Cloned so that each listing owns its images and category, instead of sharing them with the
    // general details.
    Object.assign(listing.overrides, structuredClone(values))
    Object.assign(listing, {
      status: { listed: true },
      listedID: `${index}`,
      listingURL: `https://${marketplace}.example/${index}`,
      marketplaceAccount: { id: 'seller' },
      dateListed: { seconds: (created + DAY) / 1000, nanoseconds: 0 },
      lastDateListed: [created + DAY, created + 2 * DAY],
    })
  }
  // Indexes 0, 3, 6 and so on. The new `status` replaces the old object whole, so eBay's listing
  // is sold and no longer listed, while the other two stay listed.
  if (index % 3 === 0) {
    const dateSold = created + 9 * DAY
    const sale = { id: `sale${index}`, marketplace: 'ebay', quantity: 1, price_sold: 45, date_sold: dateSold }
    Object.assign(item.listings.ebay, { status: { sold: true }, dateSold, sales: [sale] })
  }
  return item
}
