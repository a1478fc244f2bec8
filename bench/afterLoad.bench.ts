/*
 * Measures what `afterLoad` costs, with `structuredClone` of the same items as the yardstick.
 * `figure` makes the items, times loading and cloning them, and relates the medians of seven
 * rounds. It runs for items of the oldest form and for current ones, each with its own aim.
 */
import { afterLoad } from '#/item/load/afterLoad'
import { offlineContext } from '#/item/load/offlineContext.testing'
import type { StoredItem } from '#/model/item/Item'
import type { Benchmark } from './Benchmark'
import { medianOf, milliseconds, ratioFigure } from './measure'
import { sampleItem } from './sampleItem'

const ITEMS = 1000
const ROUNDS = 7

const defaults = {
  general: { shippingLocation: '90210' },
  ebay: { shippingPolicyId: '1', paymentPolicyId: '2', returnsPolicyId: '3', allowBestOffer: true },
  mercari: { payerId: 1, marketplaceSpecifics: { shipping: { deliveryMethod: 'mercari_shipping' } } },
}
/**
 * The defaults come from a constant, so fetching them adds no waiting on a network to the times.
 */
const load = afterLoad(offlineContext({ user: { marketplaceDefaults: async () => defaults } }))

/** Before versions there were four marketplaces, and sales elsewhere were external listings. */
function oldestItem(index: number): StoredItem {
  const { version: _, listings, ...item } = sampleItem(index)
  const { ebay, etsy, poshmark, mercari } = listings
  // Every fifth item gets this sale, from index 0 on: 200 of the 1,000.
  const vinted = { status: { sold: true }, sales: [{ id: `sale${index}`, price_sold: 30 }] }
  return {
    ...item,
    listings: { ebay, etsy, poshmark, mercari },
    externalListings: index % 5 ? {} : { vinted },
  }
}

async function figure(name: string, itemAt: (index: number) => StoredItem, aim: number) {
  // Made before the clock starts, so that building the items is not counted.
  const items = Array.from({ length: ITEMS }, (_, index) => itemAt(index))
  const loadAll = async () => {
    // One at a time, so the total is the sum of the single loads.
    for (const item of items) await load(item)
  }
  const cloneAll = () => {
    for (const item of items) structuredClone(item)
  }
  const loading = await medianOf(ROUNDS, () => milliseconds(loadAll))
  const cloning = await medianOf(ROUNDS, () => milliseconds(cloneAll))
  return ratioFigure(name, loading, cloning, aim)
}

/**
 * The figures are awaited in turn, so they do not compete for the machine. With an aim of 5,
 * loading in 40 ms what clones in 10 ms gives 4 and stays under it.
 */
export const run: Benchmark = async () => [
  await figure('loading 1,000 items of the oldest version, to cloning them', oldestItem, 5),
  await figure('loading 1,000 current items, to cloning them', sampleItem, 2),
]
