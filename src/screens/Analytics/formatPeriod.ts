/*
 * Turns a period's start and end into one short text.
 */
import { formatDateRange } from '#/core/dates/formatDateRange'
import type { Period } from './store/dateOptions'

export const formatPeriod = ([start, end]: Period) => formatDateRange(start, end, 'shortWithYear', 'local')
