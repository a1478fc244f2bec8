/*
 * Lists the package sizes open to an item by its category and price. The package_sizes call offers
 * this list, and describeItem checks the chosen size against it.
 */
import { vintedTree } from './vintedTree'

export const MEDIUM_PACKAGE = { id: 2, title: 'Medium', code: 'MEDIUM' }

export const CUSTOM_PACKAGE = { id: 5, title: 'Custom', code: 'CUSTOM' }

const STANDARD = [
  { id: 1, title: 'Small', code: 'SMALL' },
  MEDIUM_PACKAGE,
  { id: 3, title: 'Large', code: 'LARGE' },
]

const HEAVY = [
  { id: 8, title: 'Up to 5 kg', code: 'HEAVY_SMALL' },
  { id: 9, title: 'Up to 10 kg', code: 'HEAVY_MEDIUM' },
]

/** From this price on, goods travel only with the site's own tracked labels. */
const TRACKED_FROM = 500

/**
 * Without a price, 0 applies and the custom package is offered. It is at 499.99 too, but not at
 * 500.
 */
export function packageSizesFor(categoryId: number, price = 0) {
  const isHeavy = vintedTree.kindOf(String(categoryId))?.names[0] === 'Home'
  return [...STANDARD, ...(isHeavy ? HEAVY : []), ...(price < TRACKED_FROM ? [CUSTOM_PACKAGE] : [])]
}
