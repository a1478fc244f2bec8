/*
 * Makes up any number of inventory items from the demo kinds, each with up to four listings that
 * are either live or sold. One seeded chance runs through all items and into `history`, so the
 * order of the draws is part of the result: a new draw changes every value after it. The dates are
 * drawn between the item's creation and `now`, so a caller who wants the same dates again must
 * pass `now` as well as the seed.
 */
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { StoredItem } from '#/model/item/Item'
import type { ItemImage } from '#/model/item/ItemImage'
import type { StoredListing } from '#/model/item/Listing'
import { categoryAt } from '../catalogue/categories'
import { DEMO_INVENTORY, DEMO_LABELS } from './demoInventory'
import { type Chance, seededChance } from './seededChance'

const DAY = 86_400_000

export const GENERATED_MARKETPLACES = ['ebay', 'etsy', 'poshmark', 'mercari'] as const

const KINDS = Object.entries(DEMO_INVENTORY)
const CONDITIONS = [
  'Vintage',
  'Rare',
  'Like New',
  'Handmade',
  'Classic',
  'Retro',
  'Restored',
  'Unused',
  'Boxed',
]

interface Options {
  count: number
  seed?: number
  /** The items are from the year before this moment. */
  now?: number
  userID?: string
  /** By the name of a demo item. */
  photos?: Record<string, ItemImage>
}

/** Variants of the demo items, the same for the same seed. They hold only the listings that have a history. */
export function generateItems({ count, seed = 1, now = Date.now(), userID = '', photos = {} }: Options) {
  const chance = seededChance(seed)
  const { type, version, generalDetails: initial } = getInitFormValues()

  return Array.from({ length: count }, (_, index) => {
    const [name, kind] = chance.oneOf(KINDS)
    // Gives a moment from `time` up to, but not including, `now`. If the two are equal, it gives
    // `time` itself.
    const after = (time: number) => time + chance.below(now - time)
    const dateCreated = after(now - 365 * DAY)
    // From 5 to 204.50 in steps of 0.50.
    const price = 5 + chance.below(400) / 2
    // Each marketplace is drawn on its own, so an item has 1.4 listings on average, and about 18
    // in 100 items have none.
    const listings = Object.fromEntries(
      chance
        .someOf(GENERATED_MARKETPLACES, 0.35)
        .map((id) => [id, history(id, price, after(dateCreated), now, chance)]),
    )
    // `history` sets `sales` on sold listings only, so their presence tells whether anything sold.
    // Such an item has 0 or 1 left in stock, any other has 1.
    const hasSold = Object.values(listings).some(({ sales }) => sales)
    // One item in ten goes without its lot number, so titles can occur twice.
    const lot = chance.happens(0.9) ? `, Lot ${index + 1}` : ''
    return {
      type,
      version,
      userID,
      itemID: `generated_${index + 1}`,
      origin: chance.happens(0.6) ? 'tralix' : chance.oneOf(GENERATED_MARKETPLACES),
      status: { inProgress: true },
      labels: chance.someOf(Object.keys(DEMO_LABELS), 0.2),
      dateCreated,
      dateLastModified: after(dateCreated),
      generalDetails: {
        ...initial,
        title: `${chance.oneOf(CONDITIONS)} ${kind.title}${lot}`,
        sku: `${kind.sku.slice(0, 3)}-${10_001 + index}`,
        price: String(price),
        quantity: String(hasSold ? chance.below(2) : 1),
        notes: chance.happens(0.1) ? `Shelf ${1 + chance.below(12)}, second box from the left.` : '',
        images: photos[name] ? [photos[name]] : [],
        categoryV2: categoryAt(kind.category),
      },
      listings,
    } satisfies StoredItem
  })
}

function history(
  marketplace: string,
  price: number,
  dateListed: number,
  now: number,
  chance: Chance,
): StoredListing {
  const listed = { dateListed, lastDateListed: [dateListed] }
  // Four of five listings are still live and carry no `sales`.
  if (chance.happens(0.8)) return { ...listed, status: { listed: true } }

  const dateSold = dateListed + chance.below(now - dateListed)
  // A price of 45.50 gives a fee of 4.60, a tenth of the rounded price, and a cost of 15. One sale
  // in five has no known cost, which is `null` and not zero.
  const sale = {
    id: `${marketplace}-${dateSold}`,
    marketplace,
    quantity: 1,
    date_listed: dateListed,
    date_sold: dateSold,
    price_sold: price,
    product_cost: chance.happens(0.8) ? Math.round(price / 3) : null,
    marketplace_fees: Math.round(price) / 10,
    shipping_cost: 6,
  }
  return { ...listed, status: { sold: true }, dateSold, sales: [sale] }
}
