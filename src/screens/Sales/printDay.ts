import { prettyPrintDateShort } from '#/core/dates/printDates'
import { getValidDate } from '#/model/getValidDate'
import type { StoredDate } from '#/model/item/StoredDate'

/** "7/10/2024". A sale is stored at local midnight, so its day in UTC may be the day before. */
export const printDay = (date: StoredDate | undefined) => prettyPrintDateShort(getValidDate(date))
