/*
 * Sends random inventory queries and compares the total, the page of item IDs and the count for
 * each status tab with what filtering the same items in memory gives. `randomQuery` builds a query
 * together with a predicate for it; the status is left out of the predicate because the tabs count
 * the items of every status under the other filters. The test then applies the status, sorts with
 * `inOrder` and cuts out the page. A change to a filter or a sort order in the app needs its
 * counterpart here.
 */
import { APIClient } from '#/core/context/APIClient'
import { Logger } from '#/core/context/Logger'
import { toDayText } from '#/core/dates/dayText'
import { extractLocalDate } from '#/core/dates/printDates'
import { day } from '#/core/dates/timeUnits'
import { getESClient } from '#/core/search/getESClient'
import type {
  AdvancedFilter,
  DateFilterName,
  InventorySearchQuery,
} from '#/screens/Inventory/search/InventorySearchQuery'
import { SORT_OPTIONS_LIST, type SortOptionKey } from '#/screens/Inventory/search/sortOptions'
import { detachedInventoryStore } from '#/screens/Inventory/store/detachedInventoryStore.testing'
import { InventoryAPI } from '#/screens/Inventory/store/InventoryAPI'
import { statuses } from '#/screens/Inventory/store/InventoryState'
import { DEMO_LABELS } from '../../backend/demo/demoInventory'
import { GENERATED_MARKETPLACES, type generateItems } from '../../backend/demo/generateItems'
import { type Chance, seededChance } from '../../backend/demo/seededChance'
import { controls } from '../support/controls'
import { signInNewSeller } from './support/signInNewSeller'

// The app's queries and the local engine together, against a plain loop over the items.

const ITEM_COUNT = 400
const QUERIES = 60

type Item = ReturnType<typeof generateItems>[number]
type Test = (item: Item) => boolean

const listedOn = (item: Item) => Object.keys(item.listings).filter((id) => item.listings[id]?.status?.listed)
const saleDates = (item: Item) =>
  Object.values(item.listings).flatMap(({ sales = [] }) => sales.map((sale) => Number(sale.date_sold)))
/**
 * An item can be active and sold at once, and then counts in both tabs; it is a draft only if it
 * is neither. 'active' comes first, which `inOrder` relies on.
 */
const statusesOf = (item: Item) => {
  const held = [...(listedOn(item).length ? ['active'] : []), ...(saleDates(item).length ? ['sold'] : [])]
  return held.length ? held : ['draft']
}
/**
 * An item that is listed nowhere falls back to its creation date.
 */
const lastListed = (item: Item) =>
  Math.max(item.dateCreated, ...listedOn(item).map((id) => Number(item.listings[id]?.dateListed)))

/**
 * Each entry gives a list because an item can have several sales. One without sales gives an empty
 * list and so passes no filter on the date sold.
 */
const DATES: Record<DateFilterName, (item: Item) => number[]> = {
  date_created: (item) => [item.dateCreated],
  last_modified_date: (item) => [item.dateLastModified],
  date_for_stale_calculation: (item) => [lastListed(item)],
  date_sold: saleDates,
}

const SORT_VALUES: Record<string, (item: Item) => number | string> = {
  date_created: (item) => item.dateCreated,
  // The 0 places unsold items before all sold ones when ascending, and after them when descending.
  date_sold: (item) => Math.max(0, ...saleDates(item)),
  date_modified: (item) => item.dateLastModified,
  date_listed: lastListed,
  alphabetical: (item) => item.generalDetails.title.toLowerCase(),
  // Compared as text, '100' would come before '38'.
  price: (item) => Number(item.generalDetails.price),
  sku: (item) => item.generalDetails.sku,
}

function inOrder(items: Item[], sort: SortOptionKey): string[] {
  // The first group is greedy, so 'date_listed_desc' splits into 'date_listed' and 'desc'. A key
  // without a direction leaves `by` empty, and the order then rests on the item ID alone.
  const [, by = '', direction] = /(.*)_(asc|desc)/.exec(sort) ?? []
  const compare = (a: unknown = 0, b: unknown = 0) =>
    Number((a as number) > (b as number)) - Number((a as number) < (b as number))
  // The list is copied because `sort` works in place. By listing date, items are first grouped as
  // active, draft, sold in either direction; ties end with the ID, ascending in either direction,
  // so that pages have one fixed order.
  return [...items]
    .sort(
      (a, b) =>
        (by === 'date_listed' && compare(statusesOf(a)[0], statusesOf(b)[0])) ||
        compare(SORT_VALUES[by]?.(a), SORT_VALUES[by]?.(b)) * (direction === 'asc' ? 1 : -1) ||
        compare(a.itemID, b.itemID),
    )
    .map((item) => item.itemID)
}

/** A query by chance, and what it asks of an item apart from its status. */
function randomQuery(chance: Chance, items: Item[]): [InventorySearchQuery, Test] {
  const itemLabels = chance.someOf(Object.keys(DEMO_LABELS), 0.1)
  const marketplaces = chance.someOf(GENERATED_MARKETPLACES, 0.15)
  const isNotListed = chance.happens(0.5)
  const text = chance.happens(0.3)
    ? chance.oneOf(['leather', 'Brown LEATHER', 'size, retro', 'cam', 'zebra'])
    : ''
  const advancedFilters: AdvancedFilter[] = []
  // Punctuation falls away, so 'size, retro' asks for two words. Words are compared whole: 'cam'
  // does not find 'camel'.
  const words = (phrase: string): string[] => phrase.toLowerCase().match(/\w+/g) ?? []
  // Labels and marketplaces must all fit, and with `isNotListed` the item must be on none of the
  // marketplaces. All words must occur in the same field, title or SKU. Empty choices let every
  // item pass.
  const tests: Test[] = [
    (item) => itemLabels.every((id) => item.labels.includes(id)),
    (item) => marketplaces.every((id) => listedOn(item).includes(id) !== isNotListed),
    ({ generalDetails: { title, sku } }) =>
      [title, sku].some((field) => words(text).every((word) => words(field).includes(word))),
  ]

  for (const name of chance.someOf(Object.keys(DATES) as DateFilterName[], 0.15)) {
    // The end is counted from the start, not from today, so the range may reach into the future.
    const start = new Date(Date.now() - chance.below(300) * day)
    const end = new Date(start.getTime() + chance.below(200) * day)
    advancedFilters.push({
      type: 'date-filter',
      name,
      value: { dateStart: toDayText(start), dateEnd: toDayText(end) },
    })
    // Both ends are reduced to local days like the item's dates, so the first and the last day
    // count in full. One fitting date is enough.
    tests.push((item) =>
      DATES[name](item)
        .map(extractLocalDate)
        .some((date) => date >= extractLocalDate(start) && date <= extractLocalDate(end)),
    )
  }
  const origins: string[] = chance.someOf(['tralix', ...GENERATED_MARKETPLACES], 0.08)
  // Unlike labels, one fitting origin is enough. An empty choice must add no test, as `includes`
  // on an empty list would reject every item.
  if (origins.length > 0) {
    advancedFilters.push({ type: 'origin-filter', name: 'item_origin', value: { origins } })
    tests.push((item) => origins.includes(item.origin))
  }
  if (chance.happens(0.15)) {
    advancedFilters.push({ type: 'binary-filter', name: 'duplicates' })
    // The twin is sought in the whole inventory, not among the items that pass the other filters.
    tests.push((item) =>
      items.some((other) => other !== item && other.generalDetails.title === item.generalDetails.title),
    )
  }

  const query: InventorySearchQuery = {
    itemLabels,
    [isNotListed ? 'notListedOn' : 'listedOn']: marketplaces,
    text,
    advancedFilters,
    itemStatus: chance.happens(0.5) ? [chance.oneOf(statuses)] : [],
    sortOptionKey: chance.oneOf(SORT_OPTIONS_LIST).value,
    pageIndex: Number(chance.happens(0.2)),
    pageSize: 30,
  }
  return [query, (item) => tests.every((passes) => passes(item))]
}

test.each([1, 2, 3])('random filters find what a loop over the items finds (seed %i)', async (seed) => {
  const seller = await signInNewSeller()
  await controls.addGeneratedInventory(seller, ITEM_COUNT)
  // Reading the items back from the database gives the loop the same IDs and dates that were
  // stored.
  const items = (await controls.listDocuments(seller, `users/${seller.uid}/items`)).map(
    ({ data }) => data as Item,
  )
  const keys = await APIClient().get('/api/rest/v1/user/service-keys')
  const store = detachedInventoryStore()
  const api = InventoryAPI({
    elastic: getESClient(keys.data.data.elasticsearch.userRoleApiKey),
    logger: Logger(),
    inventoryActions: store.actions,
    copyItem: jest.fn(),
  })
  // One generator serves all 60 rounds, so a round depends on the draws before it and cannot be
  // repeated alone with its seed.
  const chance = seededChance(seed)

  for (let round = 0; round < QUERIES; round++) {
    const [query, passes] = randomQuery(chance, items)
    const { itemStatus = [], pageIndex = 0, sortOptionKey = 'price_asc' } = query
    const filtered = items.filter(passes)
    const having = (status: string) => filtered.filter((item) => statusesOf(item).includes(status))
    // The query names one status at most, so no item can come up twice here.
    const found = itemStatus.length > 0 ? itemStatus.flatMap(having) : filtered

    const [total] = await Promise.all([api.querySearchResults({ query }), api.queryStatusMetrics({ query })])

    const { searchResults, searchStatusMetrics } = store.state
    // The query stands on both sides so that a failed comparison prints it. Page 1 covers
    // positions 30 to 59 and is empty when 30 or fewer items are found.
    expect({
      query,
      total,
      page: searchResults.map(({ item_id }) => item_id),
      tabs: statuses.map((status) => searchStatusMetrics?.status[status] ?? 0),
    }).toEqual({
      query,
      total: found.length,
      page: inOrder(found, sortOptionKey).slice(pageIndex * 30, pageIndex * 30 + 30),
      tabs: statuses.map((status) => having(status).length),
    })
  }
})
