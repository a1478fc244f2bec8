/*
 * Turns a period, labels and a few switches into the body of one aggregation search. All clauses
 * land in a single must list, so a document has to meet each of them before it is summed.
 */
import type { AnalyticsField } from '#/model/search/AnalyticsDocument'
import type { Aggregation, Clause, SearchBody } from '#/model/search/queryLanguage'
import type { Period } from '../store/dateOptions'

export interface QueryParams {
  aggs: Record<string, Aggregation>
  dateFieldName: AnalyticsField
  ensureDefinedSale?: boolean
  ensureDefinedListedAtLeastOnce?: boolean
  ensureFilterOutDetectedSalesWithoutDetails?: boolean
}

const exists = (field: AnalyticsField): Clause => ({ exists: { field } })

export const saleDefinedQuery = exists('sale')

const wasListedAtLeastOnceQuery = exists('item.date_for_listing_calculation')

const SALE_DETAILS: AnalyticsField[] = [
  'sale.price_sold',
  'sale.product_cost',
  'sale.marketplace_fees',
  'sale.shipping_cost',
]

/**
 * A double negative: it drops a document only if its source is saleEvent and all four detail
 * fields are absent. One that has just a price stays.
 */
const filterOutDetectedSalesWithoutDetails: Clause = {
  bool: {
    must_not: [
      { bool: { must: [{ term: { 'sale.source': 'saleEvent' } }], must_not: SALE_DETAILS.map(exists) } },
    ],
  },
}

const dateRangeQuery = (field: AnalyticsField, [start, end]: Period): Clause => ({
  range: { [field]: { gte: start.toISOString(), lte: end.toISOString() } },
})

/**
 * Two labels find items that carry both, not either.
 */
const itemLabelsQuery = (labels: string[]): Clause => ({
  bool: { must: labels.map((id) => ({ term: { 'item.labels': id } })) },
})

/** Names no seller: the search key limits every query to its own. */
export function buildParams(params: QueryParams, period: Period, labels: string[]): SearchBody {
  // A switch left out gives undefined and an empty label list gives false; flatMap turns both into
  // nothing.
  const must = [
    params.ensureDefinedListedAtLeastOnce && wasListedAtLeastOnceQuery,
    params.ensureDefinedSale && saleDefinedQuery,
    dateRangeQuery(params.dateFieldName, period),
    labels.length > 0 && itemLabelsQuery(labels),
    params.ensureFilterOutDetectedSalesWithoutDetails && filterOutDetectedSalesWithoutDetails,
  ].flatMap((clause) => clause || [])
  // Size 0 leaves out the documents themselves, as only the aggregations are wanted.
  return { size: 0, query: { bool: { must } }, aggs: params.aggs }
}
