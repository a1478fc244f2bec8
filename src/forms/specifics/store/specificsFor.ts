/*
 * Guards readers of the shared store against fields that belong to another listing.
 */
import type { CategorySpecificsOptions } from '#/model/taxonomy/categorySpecifics'
import type { CategorySpecificsState } from './categorySpecificsState'

/**
 * Before the first request there is no owner, and the answer is false for any marketplace. Both
 * ids must match, as two marketplaces may use the same category id.
 */
export const isOwnedBy = ({ owner }: CategorySpecificsState, marketplaceID: string, categoryID?: string) =>
  owner?.marketplaceID === marketplaceID && owner.categoryID === categoryID

/** The loaded fields, unless they are those of another marketplace or category. */
export function specificsFor(
  state: CategorySpecificsState,
  marketplaceID: string,
  categoryID: string | undefined,
): CategorySpecificsOptions | undefined {
  return state.status === 'loaded' && isOwnedBy(state, marketplaceID, categoryID) ? state.options : undefined
}
