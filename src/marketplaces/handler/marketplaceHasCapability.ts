import { MARKETPLACES_NOT_LISTABLE } from '#/model/marketplaces/marketplaces'

export function marketplaceHasCapability(marketplaceID: string, capability: string): boolean {
  return capability === 'list' && !MARKETPLACES_NOT_LISTABLE.some((id) => id === marketplaceID)
}

/** Whether a listing with the status "listed" counts as listed there. */
export const isListableMarketplace = (marketplaceID: string) =>
  marketplaceHasCapability(marketplaceID, 'list')
