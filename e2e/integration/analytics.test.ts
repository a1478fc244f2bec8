/*
 * Checks analytics figures by working them out twice. Invented stories become stored items through
 * `toItem` and are queried by `shownFigures`, while `expectedFigures` loops over the same stories;
 * both return the same shape, so one `toEqual` compares them. The first two tests share `stories`,
 * `seller` and `api`: a story's index is its document's id, so the two must change together. The
 * chances are seeded, which repeats the same data at each run, and the time zone must be set
 * before ranges are made, because days and hours follow the device's clock.
 */
import { groupBy, sumBy } from 'es-toolkit'
import { APIClient } from '#/core/context/APIClient'
import { day, hour } from '#/core/dates/timeUnits'
import { getESClient } from '#/core/search/getESClient'
import type { StoredItem } from '#/model/item/Item'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { AnalyticsAPI } from '#/screens/Analytics/search/AnalyticsAPI'
import { type DetailedDateRange, dateOptions, type Period } from '#/screens/Analytics/store/dateOptions'
import type { AnalyticsFilters } from '#/screens/Analytics/store/useAnalyticsFilters'
import { type Chance, seededChance } from '../../backend/demo/seededChance'
import { controls, type TestSeller } from '../support/controls'
import { signInNewSeller } from './support/signInNewSeller'

// The app's queries, the local engine and the chart data together, against a plain loop over what was sold.

declare function setTimeZone(zone: string | undefined): void

const ITEM_COUNT = 250
const QUERIES_PER_ZONE = 12

const FIRST_DAY = Date.UTC(2024, 0, 1)
const DAYS = 500
const PRESETS = ['today', 'lastSevenDays', 'monthToDate', 'yearToDate'] as const
const LABELS = ['red', 'green', 'blue']
/**
 * `tradesy` is not here although stories sell there: such sales count in the summary, over time
 * and in the top lists, but in no figure by place.
 */
const SHOWN_PLACES = ['ebay', 'poshmark', 'etsy', 'in-person', 'wallapop']
const BRANDS = ['DKNY', 'Alder', 'Birch', 'Cedar', 'Damson', 'Elm', 'Fir', '']
const PATHS = [
  ['Women', 'Tops', 'Blouses'],
  ['Women', 'Boots'],
  ['Men', 'Boots'],
  ['Home', 'Vases'],
  undefined,
]

interface Sale {
  place: string
  time?: number
  units?: number
  price?: number
  cost?: number
  isDetected: boolean
}

/** What happened to an item, from which both its document and the expected figures are made. */
interface Story {
  labels: string[]
  brand: string
  path?: string[]
  listed?: number
  unitsLeft: number
  sales: Sale[]
  /** Its one sale is kept as the first version of the app did, with the price as a text. */
  isOld: boolean
}

/**
 * Draws one story. A time is a whole number of hours after `FIRST_DAY`, sometimes less one
 * millisecond: hour 24 gives 2 January 00:00 or 1 January 23:59:59.999 UTC, the two sides of a
 * day's edge. An old story has exactly one sale, on eBay, with no units left.
 */
function inventStory(chance: Chance): Story {
  // Whole hours, so that many sales fall on a midnight.
  const someTime = () => FIRST_DAY + chance.below(DAYS * 24) * hour - Number(chance.happens(0.2))
  const mostly = <Value>(value: Value) => (chance.happens(0.85) ? value : undefined)
  const isOld = chance.happens(0.1)
  const sales = Array.from({ length: isOld ? 1 : chance.oneOf([0, 1, 1, 4, 9]) }, (): Sale => {
    const isDetected = !isOld && chance.happens(0.25)
    // A detected sale often lacks amounts: 0.6 are dropped at once and `mostly` drops 0.15 of the
    // rest, so about 0.6 + 0.4 × 0.15 = 66% are missing, against 15% for other sales.
    const amount = (most: number) =>
      isDetected && chance.happens(0.6) ? undefined : mostly(chance.below(most) / 100)
    return {
      place: chance.oneOf(isOld ? ['ebay'] : [...SHOWN_PLACES, 'ebay', 'tradesy']),
      time: chance.happens(0.95) ? someTime() : undefined,
      units: isOld ? undefined : mostly(1 + chance.below(3)),
      price: amount(20_000),
      cost: amount(15_000),
      isDetected,
    }
  })
  return {
    labels: chance.someOf(LABELS, 0.6),
    brand: chance.oneOf(BRANDS),
    path: chance.oneOf(PATHS),
    listed: mostly(someTime()),
    unitsLeft: isOld ? 0 : chance.below(4) + Number(sales.length === 0),
    sales,
    isOld,
  }
}

/**
 * Writes the story as a stored item. An old story's sale goes into `saleRecord`, its listings stay
 * without sales and its quantity is 1, which matches the expected 0 units left plus 1 sold. The
 * fixed credit of 2 and fees of 3 on each sale come back in `profit`.
 */
function toItem({ labels, brand, path, listed, unitsLeft, sales, isOld }: Story): StoredItem {
  const record = (sale: Sale): SaleRecord => ({
    marketplace: sale.place,
    source: sale.isDetected ? 'saleEvent' : 'listingSale',
    date_sold: sale.time,
    quantity: sale.units,
    price_sold: isOld && sale.price ? (String(sale.price) as never) : (sale.price ?? null),
    product_cost: sale.cost ?? null,
    shipping_credit: 2,
    other_fees: 3,
  })
  const on = (place: string) => ({
    sales: isOld ? [] : sales.filter((sale) => sale.place === place).map(record),
  })
  return {
    labels,
    generalDetails: {
      brand,
      quantity: String(isOld ? 1 : unitsLeft),
      categoryV2: path && { id: 'any', displayPath: path },
    },
    listings: {
      ebay: { ...on('ebay'), dateListed: listed },
      poshmark: on('poshmark'),
      etsy: on('etsy'),
      tradesy: on('tradesy'),
    },
    externalListings: { 'in-person': on('in-person'), wallapop: on('wallapop') },
    saleRecord: isOld ? sales.map(record)[0] : undefined,
  } as StoredItem
}

const isWithin = (time: number | undefined, [start, end]: Period) =>
  time !== undefined && time >= +start && time <= +end
/**
 * Allows a difference below 10^-1.9 / 2, about 0.0063, so a value rounded to the cent, off by up
 * to 0.005, passes. A precision of 2 would put the limit at 0.005 itself.
 */
const cents = (amount: number) => expect.closeTo(amount, 1.9)
const units = (sales: Sale[]) => sumBy(sales, (sale) => sale.units ?? 1)
const revenue = (sales: Sale[]) => sumBy(sales, (sale) => sale.price ?? 0)
/**
 * A sale at 50 that cost 20 gives 50 + 2 - 20 - 3 = 29. Without a price it adds nothing, even when
 * its cost is known; a missing cost counts as 0.
 */
const profit = (sales: Sale[]) =>
  sumBy(sales, ({ price, cost = 0 }) => (price === undefined ? 0 : price + 2 - cost - 3))
/**
 * The mean is per priced sale, not per unit; `|| 1` gives 0 instead of a division by zero when no
 * sale has a price.
 */
const averagePrice = (sales: Sale[]) =>
  revenue(sales) / (sales.filter(({ price }) => price !== undefined).length || 1)
const hasDetails = ({ isDetected, price, cost }: Sale) =>
  !isDetected || price !== undefined || cost !== undefined

/** The hours, days or months of a period, found by walking through it on the device's own clock. */
function intervalsOf({ currentPeriod: [start, end], rangeInterval }: DetailedDateRange) {
  const labelOf = (date: Date) =>
    ({
      hour: date.toTimeString().slice(0, 5),
      day: date.toDateString().slice(4, 10),
      month: `${date.toDateString().slice(4, 7)} 01`,
    })[rangeInterval]
  const intervals: { key: string; period: [Date, Date] }[] = []
  // Steps by real hours, so that days of 23 or 25 hours come out right. Neighbouring hours with
  // the same day or month label extend the last interval, while an hour chart keeps each step,
  // even when the clock shows 01:00 twice.
  for (let time = +start; time < +end; time += hour) {
    const [key, last, hoursEnd] = [labelOf(new Date(time)), intervals.at(-1), new Date(time + hour - 1)]
    if (rangeInterval !== 'hour' && last?.key === key) last.period[1] = hoursEnd
    else intervals.push({ key, period: [new Date(time), hoursEnd] })
  }
  return intervals
}

/**
 * A listed item counts its units left plus all it sold, whenever that was: 2 left and sales of 1
 * and 3 units give 6, even if those sales fall outside the period. With no labels chosen, `every`
 * holds for each story and none is left out.
 */
function expectedFigures(stories: Story[], { labels, detailedDateRange }: AnalyticsFilters) {
  const { currentPeriod, lastPeriod } = detailedDateRange
  const items = stories.filter((story) => labels.every((label) => story.labels.includes(label)))
  const allSales = items.flatMap((story) => story.sales.map((sale) => ({ ...sale, story })))
  const salesOf = (period: Period) =>
    allSales.filter((sale) => isWithin(sale.time, period) && hasDetails(sale))
  const sales = salesOf(currentPeriod)

  const compared = (figure: (period: Period) => number) => ({
    current: cents(figure(currentPeriod)),
    previous: cents(figure(lastPeriod)),
  })
  const byPlace = (figure: (sales: Sale[]) => number) =>
    SHOWN_PLACES.map((key) => ({
      key,
      value: cents(figure(sales.filter(({ place }) => place === key))),
      color: expect.any(String),
    }))
  const overTime = (figure: (sales: Sale[]) => number) =>
    intervalsOf(detailedDateRange).map(({ key, period }) => ({ key, value: cents(figure(salesOf(period))) }))
  // Ranks by the number of sales, then by name, though `count` shows units: a brand with 3 sales
  // of one unit comes before one with 2 sales of three, while their counts read 3 and 6. Sales
  // without a name to group by are dropped before the five are taken.
  const top = (nameOf: (story: Story) => string | undefined) =>
    Object.entries(groupBy(sales, ({ story }) => nameOf(story) ?? ''))
      .filter(([label]) => label)
      .sort(([a, ofA], [b, ofB]) => ofB.length - ofA.length || (a < b ? -1 : 1))
      .slice(0, 5)
      .map(([label, sold]) => ({ label, count: units(sold), total: cents(revenue(sold)) }))
  // Taken from `allSales`, not `sales`, so a detected sale with neither price nor cost still
  // counts here, once for each label of its item.
  const labelsSold = allSales
    .filter(({ time }) => isWithin(time, currentPeriod))
    .flatMap(({ story }) => story.labels)

  return {
    summary: {
      soldItems: compared((period) => units(salesOf(period))),
      listedItems: compared((period) =>
        sumBy(
          items.filter(({ listed }) => isWithin(listed, period)),
          (story) => story.unitsLeft + units(story.sales),
        ),
      ),
      averageSalePrice: compared((period) => averagePrice(salesOf(period))),
    },
    overTime: { dataRevenue: overTime(revenue), dataProfit: overTime(profit) },
    byPlace: { dataRevenue: byPlace(revenue), dataProfit: byPlace(profit) },
    averagePrices: byPlace(averagePrice),
    soldItems: byPlace(units),
    top: {
      CATEGORY: top(({ path }) => path?.[0]),
      SUBCATEGORY: top(({ path }) => path?.join('~>~')),
      BRAND: top(({ brand }) => brand),
    },
    labelCounts: Object.fromEntries(
      labelsSold.map((id) => [id, labelsSold.filter((other) => other === id).length]),
    ),
  }
}

async function shownFigures(filters: AnalyticsFilters) {
  return {
    summary: await api.getComparisonData(filters),
    overTime: await api.getRevenueAndProfitOverview(filters),
    byPlace: await api.getRevenueAndProfitByMkt(filters, SHOWN_PLACES),
    averagePrices: await api.getAverageSalePriceData(filters, SHOWN_PLACES),
    soldItems: await api.getSoldItemsByMarketplace(filters, SHOWN_PLACES),
    top: await api.getTopSelling(filters),
    labelCounts: await api.getLabelOptionsCount(filters),
  }
}

/**
 * `last` is a midnight in UTC, so in other zones it falls at another hour of the day. A custom
 * range can reach 400 days back and begin before the first sale; a preset is worked out from
 * `last` alone.
 */
function inventRange(chance: Chance): DetailedDateRange {
  const last = new Date(FIRST_DAY + chance.below(DAYS * day))
  const first = new Date(+last - chance.oneOf([0, 3, 30, 45, 400]) * day)
  const key = chance.happens(0.4) ? 'custom' : chance.oneOf(PRESETS)
  return key === 'custom' ? dateOptions.custom.getRange([first, last]) : dateOptions[key].getRange(last)
}

const storyChance = seededChance(19)
const stories = Array.from({ length: ITEM_COUNT }, () => inventStory(storyChance))
const machineZone = process.env.TZ
let seller: TestSeller
let api: AnalyticsAPI

const itemPath = (id: number) => `users/${seller.uid}/items/${id}`
/**
 * The trip through JSON drops properties that are undefined, so a missing date or category is
 * absent from the document.
 */
const store = (story: Story, id: number) =>
  controls.setDocument(seller, itemPath(id), JSON.parse(JSON.stringify(toItem(story))))

async function signedInSellersAPI() {
  const { data } = await APIClient().get('/api/rest/v1/user/service-keys')
  return AnalyticsAPI(getESClient(data.data.elasticsearch.userRoleApiKey))
}

beforeAll(async () => {
  seller = await signInNewSeller()
  for (const [id, story] of stories.entries()) await store(story, id)
  api = await signedInSellersAPI()
})

afterEach(() => setTimeZone(machineZone))

// Havana changes its clocks at midnight: one of its days has no 00:00, and one has it twice.
test.each([
  { zone: 'America/Los_Angeles', hoursOfDay: { '2024-03-10': 23, '2024-11-03': 25 } },
  { zone: 'Europe/Berlin', hoursOfDay: { '2024-03-31': 23, '2024-10-27': 25 } },
  { zone: 'America/Havana', hoursOfDay: { '2024-03-10': 23, '2024-11-03': 25 } },
  { zone: 'Asia/Kathmandu', hoursOfDay: { '2024-02-29': 24 } },
])('every figure is what a loop over the items gives, in $zone', async ({ zone, hoursOfDay }) => {
  setTimeZone(zone)
  const chance = seededChance(zone.length)
  const ranges = Array.from({ length: QUERIES_PER_ZONE }, () => inventRange(chance))
  for (const [date, hours] of Object.entries(hoursOfDay)) {
    // Without an offset the text is read as local time, and noon exists even on the day that has
    // no 00:00.
    const noon = new Date(`${date}T12:00`)
    const thatDay = dateOptions.today.getRange(noon)
    expect(intervalsOf(thatDay)).toHaveLength(hours)
    ranges.push(thatDay, dateOptions.lastSevenDays.getRange(new Date(+noon + 2 * day)))
  }

  for (const detailedDateRange of ranges) {
    const filters = { detailedDateRange, labels: chance.someOf(LABELS, 0.3) }
    // `filters` stands on both sides so that a failing comparison shows the range and labels it
    // was for.
    expect({ filters, ...(await shownFigures(filters)) }).toEqual({
      filters,
      ...expectedFigures(stories, filters),
    })
  }
})

test('the figures follow items that are changed, added and deleted', async () => {
  const filters = { labels: [], detailedDateRange: dateOptions.yearToDate.getRange(new Date(2024, 11, 31)) }
  // Asked before the changes and thrown away, so that an answer kept from this query would show as
  // a mismatch below.
  await shownFigures(filters)

  for (const id of [0, 1, 2, 3, 4, 5, 6, 7, ITEM_COUNT]) {
    stories[id] = inventStory(storyChance)
    await store(stories[id], id)
  }
  // Popping first makes the new length the id of the removed story: 251 stories become 250 and
  // document 250 goes, and so on down to 241.
  for (const _ of Array(10)) {
    stories.pop()
    await controls.deleteDocument(seller, itemPath(stories.length))
  }
  expect(await shownFigures(filters)).toEqual(expectedFigures(stories, filters))
})

test("the demo's history has something for every preset and every comparison", async () => {
  await controls.addDemoHistory(await signInNewSeller())
  const { getComparisonData } = await signedInSellersAPI()

  for (const key of PRESETS) {
    const summary = await getComparisonData({
      labels: [],
      detailedDateRange: dateOptions[key].getRange(new Date()),
    })
    expect(Object.values(summary).flatMap(Object.values)).not.toContain(0)
  }
})
