/*
 * Builds the search bodies behind the analytics charts. Each exported function pairs a set of
 * aggregations with constants that decide which documents are summed, then compareCurrent or
 * comparePrevious hands both to buildParams with one period and the chosen labels. Aggregation
 * names such as TOTAL, MARKETPLACE and PERIODS come back as keys of the answer, where chartData.ts
 * reads them, so a rename has to happen on both sides.
 */
import { getTimezoneName } from '#/core/dates/getTimezoneName'
import { MAX_LABELS_ALLOWED_PER_USER } from '#/item/labels/labelLimits'
import type { AnalyticsField } from '#/model/search/AnalyticsDocument'
import { type Aggregation, dateHistogramFormat } from '#/model/search/queryLanguage'
import type { AnalyticsFilters } from '../store/useAnalyticsFilters'
import { buildParams, type QueryParams, saleDefinedQuery } from './buildParams'

type Aggs = QueryParams['aggs']

/**
 * Marketplaces beyond this many buckets are left out of the answer, and toMarketplaceEntries would
 * then give them a 0.
 */
const MARKETPLACE_AGGREGATION_LIMIT = 30
export const TOP_SELLING_SIZE = 5

const sumOf = (field: AnalyticsField): Aggregation => ({ sum: { field } })
/**
 * A sale without a quantity counts as one unit: quantities of 2, none and 1 add up to 4.
 */
const UNITS_SOLD: Aggregation = { sum: { field: 'sale.quantity', missing: 1 } }
const AVERAGE_PRICE: Aggregation = { avg: { field: 'sale.price_sold' } }

const termsOf = (field: AnalyticsField, size: number, aggs?: Aggs): Aggregation => ({
  terms: { field, size },
  aggs,
})

/**
 * The parameter is in capitals because its name becomes the key that toMarketplaceEntries reads in
 * each bucket.
 */
const byMarketplace = (TOTAL: Aggregation): Aggs => ({
  MARKETPLACE: termsOf('sale.marketplace', MARKETPLACE_AGGREGATION_LIMIT, { TOTAL }),
})

// Which documents a search sums up.
const ALL_SALES = { dateFieldName: 'sale.date_sold' } as const
const WITH_DETAILS = { ...ALL_SALES, ensureFilterOutDetectedSalesWithoutDetails: true }
const SOLD_ITEMS = { ...WITH_DETAILS, ensureDefinedSale: true }
/**
 * Dated by listing, not by sale: an item listed in the period counts even if it sold later or not
 * at all.
 */
const LISTED_ITEMS = { dateFieldName: 'item.date_listed', ensureDefinedListedAtLeastOnce: true } as const

/** Every unit that was listed is still there or has sold. An item that has neither counts as one. */
const LISTED_UNITS: Aggs = {
  ITEMS_WITHOUT_QUANTITY_LEFT: {
    filter: { bool: { must_not: [saleDefinedQuery, { range: { 'item.quantity': { gte: 1 } } }] } },
    aggs: { ITEMS_WITHOUT_SALES: { value_count: { field: 'item.date_for_listing_calculation' } } },
  },
  QUANTITY_LEFT: sumOf('item.quantity'),
  ITEMS_WITH_SALES: { filter: saleDefinedQuery, aggs: { SALES_QUANTITY: UNITS_SOLD } },
}

/**
 * getComparisonQueries puts this one before compareCurrent for each figure.
 * normalizeComparisonChart relies on that order and reads the pairs at 0, 2 and 4.
 */
const comparePrevious = (params: QueryParams, { detailedDateRange, labels }: AnalyticsFilters) =>
  buildParams(params, detailedDateRange.lastPeriod, labels)

const compareCurrent = (params: QueryParams, { detailedDateRange, labels }: AnalyticsFilters) =>
  buildParams(params, detailedDateRange.currentPeriod, labels)

/** Sold items, listed items and average price: each of the previous period, then of the current. */
export const getComparisonQueries = (filters: AnalyticsFilters) =>
  [
    { ...SOLD_ITEMS, aggs: { TOTAL: UNITS_SOLD } },
    { ...LISTED_ITEMS, aggs: LISTED_UNITS },
    { ...SOLD_ITEMS, aggs: { TOTAL: AVERAGE_PRICE } },
  ].flatMap((params) => [comparePrevious(params, filters), compareCurrent(params, filters)])

export const averageSaleByMarketplace = (filters: AnalyticsFilters) =>
  compareCurrent({ ...ALL_SALES, aggs: byMarketplace(AVERAGE_PRICE) }, filters)

/**
 * The outer TOTAL sums all matching documents, so a sale without a marketplace counts there but in
 * no bucket.
 */
export const revenueAndProfitByMarketplace = (field: AnalyticsField, filters: AnalyticsFilters) =>
  compareCurrent({ ...WITH_DETAILS, aggs: { ...byMarketplace(sumOf(field)), TOTAL: sumOf(field) } }, filters)

export const numberSoldItemsByMarketplace = (filters: AnalyticsFilters) =>
  compareCurrent({ ...SOLD_ITEMS, aggs: byMarketplace(UNITS_SOLD) }, filters)

export function revenueAndProfitSalesSeries(filters: AnalyticsFilters) {
  const {
    currentPeriod: [start, end],
    rangeInterval,
  } = filters.detailedDateRange
  // The time zone makes buckets begin on the user's clock, and rangeTypeFormat prints their text
  // without converting it. The extended bounds add empty buckets out to both ends of the period;
  // without them the line would start at the first sale and stop at the last.
  const PERIODS: Aggregation = {
    date_histogram: {
      field: 'sale.date_sold',
      calendar_interval: rangeInterval,
      time_zone: getTimezoneName(),
      format: dateHistogramFormat,
      extended_bounds: { min: start.toISOString(), max: end.toISOString() },
    },
    aggs: { SERIE_REVENUE: sumOf('sale.price_sold'), SERIE_NET_PROFIT: sumOf('sale.net_profits') },
  }
  return compareCurrent({ ...WITH_DETAILS, aggs: { PERIODS } }, filters)
}

export function topSelling(filters: AnalyticsFilters) {
  // No order is given, so the engine picks the buckets by document count, not by units or revenue.
  const top = (field: AnalyticsField) =>
    termsOf(field, TOP_SELLING_SIZE, {
      TOTAL_PRICE_SOLD: sumOf('sale.price_sold'),
      TOTAL_QUANTITY: UNITS_SOLD,
    })
  const aggs = {
    CATEGORY: top('item.category'),
    SUBCATEGORY: top('item.subcategory'),
    BRAND: top('item.brand'),
  }
  return compareCurrent({ ...SOLD_ITEMS, aggs }, filters)
}

/**
 * Needs no sub-aggregation, since toLabelCounts reads the document count of each bucket. Labels
 * already chosen in the filters narrow these counts too.
 */
export const labelsOptionsQuery = (filters: AnalyticsFilters) =>
  compareCurrent(
    { ...ALL_SALES, aggs: { LABELS: termsOf('item.labels', MAX_LABELS_ALLOWED_PER_USER) } },
    filters,
  )
