/*
 * Translates the status of an item or a listing into a badge's label and colour, through two
 * tables keyed by status.
 */
import { lookUp } from '#/model/lookUp'

/**
 * Several statuses share a label, such as `queue` and `listing`, so a label cannot be turned back
 * into its status.
 */
export const ITEM_STATUS_LABEL = {
  idle: 'Not Listed',
  queue: 'Listing...',
  listing: 'Listing...',
  notListed: 'Not Listed',
  listed: 'Listed',
  sold: 'Sold',
  shipped: 'Shipped',
  queueDelisting: 'Delisting',
  delisting: 'Delisting',
  soldDelisting: 'Delisting',
  delisted: 'Delisted',
  error: 'Error',
  notSaved: 'Not Saved',
  inProgress: 'In Progress',
  complete: 'Complete',
} as const

interface BadgeColor {
  green?: true
  orange?: true
}

export const ITEM_STATUS_COLOR: Record<string, BadgeColor> = {
  sold: { green: true },
  shipped: { orange: true },
}

/** How a badge shows a status. */
export function normalizeItemStatus(status: string | undefined): { label?: string; color: BadgeColor } {
  // 'sold' gives "Sold" in green. 'listed' has no colour entry and gets an empty record, so
  // callers can read `color.green` without a check.
  return { label: lookUp(ITEM_STATUS_LABEL, status), color: lookUp(ITEM_STATUS_COLOR, status) ?? {} }
}
