/*
 * Translates advanced filters into clauses that the caller adds to its `must` list, so they narrow
 * the result together. `getFilterQuery` picks the translator by the filter's type. A filter that
 * lacks its values, such as one end of a date range, yields undefined and drops out instead of
 * matching nothing.
 */
import { endOfDay } from 'date-fns/endOfDay'
import { fromDayText } from '#/core/dates/dayText'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import type { Clause } from '#/model/search/queryLanguage'
import type {
  AdvancedFilter,
  BinaryFilter,
  DateFilter,
  DateFilterName,
  ItemsFilter,
  OriginFilter,
} from './InventorySearchQuery'
import { EXTERNAL_SALES, LISTING_SALES, OWN_SALE } from './saleFields'

/**
 * With no `must` beside it, the engine requires at least one `should` clause to match. Adding a
 * `must` to the same `bool` would make the alternatives optional.
 */
const anyOf = (should: Clause | Clause[]): Clause => ({ bool: { should } })
const allOf = (...must: Clause[]): Clause => ({ bool: { must } })

/**
 * A sale date can stand in several places, so `date_sold` has a list of fields, and one of them in
 * range is enough.
 */
const DATE_FIELDS: Record<DateFilterName, string | string[]> = {
  date_created: 'item.date_created',
  last_modified_date: 'item.date_modified',
  date_for_stale_calculation: 'item.date_for_stale_calculation',
  date_sold: [OWN_SALE, ...EXTERNAL_SALES, ...LISTING_SALES].map((sales) => `${sales}.date_sold`),
}

function getDateFilterQuery({ name, value: { dateStart, dateEnd }, keepOriginalDates }: DateFilter) {
  if (!dateStart || !dateEnd) return undefined
  // `endOfDay` makes the last day count in full, in local time. Two hours ahead of UTC, that bound
  // is sent as 21:59:59.999Z.
  const bounds = keepOriginalDates
    ? { gte: dateStart, lte: dateEnd }
    : { gte: fromDayText(dateStart).toISOString(), lte: endOfDay(fromDayText(dateEnd)).toISOString() }
  const inRange = (field: string): Clause => ({ range: { [field]: bounds } })
  const fields = DATE_FIELDS[name]
  return anyOf(Array.isArray(fields) ? fields.map(inRange) : inRange(fields))
}

/**
 * Date and flag are paired per sales path, so a date under one path and a flag under another do
 * not match.
 */
const getMissingSaleDetailsQuery = () =>
  anyOf(
    [...LISTING_SALES, ...EXTERNAL_SALES, OWN_SALE].map((sales) =>
      allOf(
        { exists: { field: `${sales}.date_sold` } },
        { match: { [`${sales}.is_missing_sale_details`]: true } },
      ),
    ),
  )

const getSoldButListedQuery = () =>
  allOf(
    { match: { 'item.quantity': 0 } },
    anyOf(MARKETPLACES.map((id) => ({ match: { [`listings.${id}.status`]: 'listed' } }))),
  )

/**
 * An empty `bool` matches every document, so `duplicates` by itself narrows nothing.
 */
const BINARY_QUERIES: Record<BinaryFilter['name'], () => Clause> = {
  missing_sale_details: getMissingSaleDetailsQuery,
  sold_but_listed: getSoldButListedQuery,
  // Takes effect through the items filter that is put in its place.
  duplicates: () => ({ bool: {} }),
}

const getOriginFilterQuery = ({ value: { origins } }: OriginFilter) =>
  origins.length > 0 ? anyOf(origins.map((origin) => ({ match: { 'item.origin': origin } }))) : undefined

/** One clause for all of them: the engine limits the number of clauses. */
const getItemsFilterQuery = ({ value: { itemIDs } }: ItemsFilter): Clause | undefined =>
  itemIDs.length > 0 ? { terms: { item_id: itemIDs } } : undefined

function getFilterQuery(filter: AdvancedFilter): Clause | undefined {
  switch (filter.type) {
    case 'date-filter':
      return getDateFilterQuery(filter)
    case 'binary-filter':
      return BINARY_QUERIES[filter.name]()
    case 'origin-filter':
      return getOriginFilterQuery(filter)
    case 'items-filter':
      return getItemsFilterQuery(filter)
  }
}

/**
 * An undefined clause becomes an empty list, which `flatMap` flattens away.
 */
export const getAdvancedFiltersQuery = (filters: AdvancedFilter[] = []): Clause[] =>
  filters.flatMap((filter) => getFilterQuery(filter) ?? [])
