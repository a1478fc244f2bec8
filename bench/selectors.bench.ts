/*
 * Compares reading 10,000 items through the selectors with cloning the same items, which scales
 * the result to the speed of the machine. Each round builds items, clones them, reads them once
 * and reads them again. The second reading has by far the stricter aim, a twentieth of a clone, so
 * work repeated for an unchanged item shows up there.
 */
import type { Item } from '#/model/item/Item'
import { select } from '#/model/selectors/select'
import type { Benchmark } from './Benchmark'
import { median, milliseconds, ratioFigure } from './measure'
import { sampleItem } from './sampleItem'

const ITEMS = 10_000
const ROUNDS = 3

const { item: read } = select

/** All that an inventory row and an item's overview show. */
const SHOWN = [
  read.itemGeneralDetails,
  read.itemImagePreviewURL,
  read.itemImagesUrl,
  read.itemSku,
  read.itemCost,
  read.itemLabels,
  read.itemSubCategory,
  read.itemStatus,
  read.itemInventoryStatus,
  read.itemStatusByMarketplace,
  read.itemStatusListed,
  read.itemQuantityLeft,
  read.itemAllSales,
  read.itemNetProfits,
  read.itemMarketplaceSold,
  read.itemDateSold,
  read.itemBulletMessages,
  read.itemDates,
  read.itemFirstDateListed,
  read.itemLastDateListed,
  read.itemDateForStaleCalculation,
  read.itemListingsMeta,
  read.itemExternalListingsMeta,
]

/**
 * The results are dropped; only the cost of getting them matters.
 */
function readAll(items: Item[]) {
  for (const item of items) for (const selector of SHOWN) selector(item)
}

export const run: Benchmark = async () => {
  const clone: number[] = []
  const first: number[] = []
  const second: number[] = []
  for (let round = 0; round < ROUNDS; round++) {
    // Made anew in each round, or `first` would time items that an earlier round had already read.
    const items = Array.from({ length: ITEMS }, (_, index) => sampleItem(index))
    clone.push(await milliseconds(() => items.map((item) => structuredClone(item))))
    first.push(await milliseconds(() => readAll(items)))
    // Has to get the very same objects as the reading before, because it measures what a repeat
    // costs.
    second.push(await milliseconds(() => readAll(items)))
  }
  return [
    ratioFigure('reading 10,000 items, to cloning them', median(first), median(clone), 1),
    ratioFigure('reading them again, to cloning them', median(second), median(clone), 0.05),
  ]
}
