/*
 * Defines the orders the inventory list can be sorted in, each under a key that ties a menu label
 * to an index field and a direction. The state stores only the key. The key type and the menu list
 * are both derived from the one record, so an entry added there reaches the type and the menu
 * together.
 */
import type { SortOrder } from '#/model/search/queryLanguage'

const option = (label: string, elasticQueryDataField: string, sortBy: SortOrder) => ({
  label,
  elasticQueryDataField,
  sortBy,
})

/** In the order of the menu. The date of the last sale is no field: a script works it out. */
export const SORT_OPTIONS = {
  date_created_desc: option('Date Created (Newest)', 'item.date_created', 'desc'),
  date_created_asc: option('Date Created (Oldest)', 'item.date_created', 'asc'),
  date_sold_desc: option('Date Last Sold (Newest)', '', 'desc'),
  date_sold_asc: option('Date Last Sold (Oldest)', '', 'asc'),
  date_modified_desc: option('Date Modified (Newest)', 'item.date_modified', 'desc'),
  date_modified_asc: option('Date Modified (Oldest)', 'item.date_modified', 'asc'),
  date_listed_desc: option('Recently Listed', 'item.date_for_stale_calculation', 'desc'),
  date_listed_asc: option('Stalest', 'item.date_for_stale_calculation', 'asc'),
  alphabetical_desc: option('Alphabetical (Z-A)', 'item.title.keyword', 'desc'),
  alphabetical_asc: option('Alphabetical (A-Z)', 'item.title.keyword', 'asc'),
  price_desc: option('Price (Highest)', 'item.price', 'desc'),
  price_asc: option('Price (Lowest)', 'item.price', 'asc'),
  sku_desc: option('SKU (Z-A)', 'item.sku.keyword', 'desc'),
  sku_asc: option('SKU (A-Z)', 'item.sku.keyword', 'asc'),
}

export type SortOptionKey = keyof typeof SORT_OPTIONS

export const DEFAULT_SORT_OPTION: SortOptionKey = 'date_created_desc'

/**
 * `Object.keys` returns these names in the order they were written, which keeps the menu in the
 * record's order; it types them as plain strings, hence the cast.
 */
export const SORT_OPTIONS_LIST = (Object.keys(SORT_OPTIONS) as SortOptionKey[]).map((value) => ({
  value,
  label: SORT_OPTIONS[value].label,
}))
