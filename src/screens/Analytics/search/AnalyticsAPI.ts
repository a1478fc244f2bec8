/*
 * Fetches the figures for the analytics page from the search index. Each operation builds its
 * query from the filters, sends it through `search` or `searchAll`, and hands the aggregations to
 * a function that shapes them for a chart. Both helpers use the same index and time limit and pass
 * what they receive through `required`, so the shaping functions can count on aggregations being
 * there.
 */
import type { AxiosInstance } from 'axios'
import { second } from '#/core/dates/timeUnits'
import { executeMultiSearch, executeSearch } from '#/core/search/executeSearch'
import { elasticAnalyticsIndexName as index } from '#/core/search/searchIndexes'
import type { MultiSearchAnswer, SearchAnswer, SearchBody } from '#/model/search/queryLanguage'
import type { AnalyticsFilters } from '../store/useAnalyticsFilters'
import {
  averageSaleByMarketplace,
  getComparisonQueries,
  labelsOptionsQuery,
  numberSoldItemsByMarketplace,
  revenueAndProfitByMarketplace,
  revenueAndProfitSalesSeries,
  topSelling,
} from './analyticsQueries'
import {
  type Aggregations,
  type ChartEntry,
  normalizeComparisonChart,
  required,
  toLabelCounts,
  toMarketplaceEntries,
  toTimeSeries,
  toTopSellers,
} from './chartData'

/** A search that hangs ends in "Reload" instead of pulsing for ever. */
const LIMITS = { timeout: 20 * second }

/**
 * Two lists from the same filters, one for each measure, ready to be drawn side by side.
 */
export interface RevenueAndProfit {
  dataRevenue: ChartEntry[]
  dataProfit: ChartEntry[]
}

/** One request for each section of the page. An operation rejects unless all of its answer has come. */
export function AnalyticsAPI(client: AxiosInstance) {
  async function search(body: SearchBody): Promise<Aggregations> {
    const answer = await executeSearch<SearchAnswer<never, Aggregations>>(client, body, index, LIMITS)
    return required(answer.aggregations, 'aggregations')
  }

  async function searchAll(bodies: SearchBody[]): Promise<Aggregations[]> {
    // A multi-search takes a header before each body, and an empty one falls back on the index of
    // the request. Two bodies a and b become four lines: {}, a, {}, b.
    const lines = bodies.flatMap((body) => [{}, body])
    const { responses } = await executeMultiSearch<MultiSearchAnswer<Aggregations>>(
      client,
      lines,
      index,
      LIMITS,
    )
    // Goes through the bodies and not the responses, so that a missing response reaches `required`
    // as undefined. Otherwise the result would just be shorter. The order of the answers follows
    // the bodies.
    return bodies.map((_, at) => required(responses[at]?.aggregations, 'aggregations'))
  }

  return {
    getComparisonData: async (filters: AnalyticsFilters) =>
      normalizeComparisonChart(await searchAll(getComparisonQueries(filters))),

    async getRevenueAndProfitOverview(filters: AnalyticsFilters): Promise<RevenueAndProfit> {
      const answer = await search(revenueAndProfitSalesSeries(filters))
      // Both series are read from one answer with the same interval.
      const { rangeInterval } = filters.detailedDateRange
      return {
        dataRevenue: toTimeSeries(answer, 'SERIE_REVENUE', rangeInterval),
        dataProfit: toTimeSeries(answer, 'SERIE_NET_PROFIT', rangeInterval),
      }
    },

    async getRevenueAndProfitByMkt(
      filters: AnalyticsFilters,
      marketplaces: string[],
    ): Promise<RevenueAndProfit> {
      // The order matters: the answers are taken apart by position below, so swapping these two
      // would show profit as revenue.
      const answers = await searchAll([
        revenueAndProfitByMarketplace('sale.price_sold', filters),
        revenueAndProfitByMarketplace('sale.net_profits', filters),
      ])
      const [dataRevenue = [], dataProfit = []] = answers.map((answer) =>
        toMarketplaceEntries(answer, marketplaces),
      )
      return { dataRevenue, dataProfit }
    },

    // The caller's list of marketplaces goes to the shaping step only; the query is built from the
    // filters alone.
    getAverageSalePriceData: async (filters: AnalyticsFilters, marketplaces: string[]) =>
      toMarketplaceEntries(await search(averageSaleByMarketplace(filters)), marketplaces),

    getSoldItemsByMarketplace: async (filters: AnalyticsFilters, marketplaces: string[]) =>
      toMarketplaceEntries(await search(numberSoldItemsByMarketplace(filters)), marketplaces),

    getTopSelling: async (filters: AnalyticsFilters) => toTopSellers(await search(topSelling(filters))),

    getLabelOptionsCount: async (filters: AnalyticsFilters) =>
      toLabelCounts(await search(labelsOptionsQuery(filters))),
  }
}

/**
 * Shares its name with the function, so one import serves as both value and type.
 */
export type AnalyticsAPI = ReturnType<typeof AnalyticsAPI>
