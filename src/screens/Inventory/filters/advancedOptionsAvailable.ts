import type { AdvancedFilter } from '../search/InventorySearchQuery'

/** What the seller calls each advanced filter. Those without a text have no control. */
export const advancedOptionsAvailable: Record<AdvancedFilter['name'], string> = {
  date_sold: 'Date Sold',
  date_created: 'Date Created',
  last_modified_date: 'Last Modified Date',
  date_for_stale_calculation: 'Last Listed Date',
  item_origin: 'Created From',
  duplicates: 'Show Duplicates',
  missing_sale_details: '',
  sold_but_listed: '',
  item_ids: '',
}
