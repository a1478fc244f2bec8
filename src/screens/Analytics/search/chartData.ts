import { sumBy } from 'es-toolkit'
import { marketplaceColor } from '#/components/theme'
import { months } from '#/core/dates/printDates'
import type { Buckets, CalendarInterval, DateBuckets, Metric } from '#/model/search/queryLanguage'
import { formatPriceNumber } from '#/model/selectors/profits'

export type TopSellingKey = 'CATEGORY' | 'SUBCATEGORY' | 'BRAND'

type Series = 'SERIE_REVENUE' | 'SERIE_NET_PROFIT'

/** Each answer holds those that its search asked for. */
export type Aggregations = Partial<
  Record<TopSellingKey, Buckets<{ TOTAL_PRICE_SOLD?: Metric; TOTAL_QUANTITY?: Metric }>> & {
    TOTAL: Metric
    QUANTITY_LEFT: Metric
    ITEMS_WITHOUT_QUANTITY_LEFT: { ITEMS_WITHOUT_SALES?: Metric }
    ITEMS_WITH_SALES: { SALES_QUANTITY?: Metric }
    MARKETPLACE: Buckets<{ TOTAL?: Metric }>
    PERIODS: DateBuckets<Record<Series, Metric>>
    LABELS: Buckets
  }
>

/** A place of sale with its colour, if it has one, or a point in time with its label. */
export interface ChartEntry {
  key: string
  value: number
  color?: string
}

export interface Comparison {
  current: number
  previous: number
}

export interface TopSeller {
  label: string
  count: number
  total: number
}

export const hasData = (entries: readonly ChartEntry[]) => entries.some(({ value }) => value > 0)

/** To the cent: amounts that cancel out leave a trace in a sum, which would be listed as a loss of $0.00. */
const figure = (metric?: Metric) => formatPriceNumber(metric?.value ?? 0) || 0

export const totalOf = (entries: readonly ChartEntry[]) =>
  figure({ value: sumBy(entries, ({ value }) => value) })

/** What an answer lacks is a failure, not a period without sales. */
export function required<Value>(value: Value | undefined, what: string): Value {
  if (!value) throw new Error(`The search engine's answer has no ${what}`)
  return value
}

export function normalizeComparisonChart(answers: Aggregations[]) {
  const total = ({ TOTAL }: Aggregations) => figure(TOTAL)
  const listed = (answer: Aggregations) =>
    figure(answer.ITEMS_WITHOUT_QUANTITY_LEFT?.ITEMS_WITHOUT_SALES) +
    figure(answer.QUANTITY_LEFT) +
    figure(answer.ITEMS_WITH_SALES?.SALES_QUANTITY)
  const pairAt = (index: number, read: (answer: Aggregations) => number): Comparison => ({
    previous: read(required(answers[index], 'previous period')),
    current: read(required(answers[index + 1], 'current period')),
  })
  return { soldItems: pairAt(0, total), listedItems: pairAt(2, listed), averageSalePrice: pairAt(4, total) }
}

/** One entry for each place of the list, in its order. */
export const toMarketplaceEntries = ({ MARKETPLACE }: Aggregations, marketplaces: readonly string[]) =>
  marketplaces.map(
    (key): ChartEntry => ({
      key,
      value: figure(MARKETPLACE?.buckets.find((bucket) => bucket.key === key)?.TOTAL),
      color: marketplaceColor(key),
    }),
  )

/** "13:00" or "Jan 05", from a text that is on the seller's clock already. */
function rangeTypeFormat(clock: string, interval: CalendarInterval) {
  const [, month, day, hour, minute] = clock.split(/\D/)
  return interval === 'hour' ? `${hour}:${minute}` : `${months[Number(month) - 1]} ${day}`
}

export const toTimeSeries = ({ PERIODS }: Aggregations, series: Series, interval: CalendarInterval) =>
  required(PERIODS, 'periods').buckets.map(
    (bucket): ChartEntry => ({
      key: rangeTypeFormat(bucket.key_as_string, interval),
      value: figure(bucket[series]),
    }),
  )

export function toTopSellers(answer: Aggregations): Record<TopSellingKey, TopSeller[]> {
  const top = (key: TopSellingKey) =>
    (answer[key]?.buckets ?? []).map((bucket) => ({
      label: bucket.key,
      count: figure(bucket.TOTAL_QUANTITY),
      total: figure(bucket.TOTAL_PRICE_SOLD),
    }))
  return { CATEGORY: top('CATEGORY'), SUBCATEGORY: top('SUBCATEGORY'), BRAND: top('BRAND') }
}

export const toLabelCounts = ({ LABELS }: Aggregations): Record<string, number> =>
  Object.fromEntries(required(LABELS, 'labels').buckets.map(({ key, doc_count }) => [key, doc_count]))
