import type { MarketplaceAccount } from './MarketplaceAccount'

/** What came of the last attempt to list or delist. */
export type ListingAttemptMessage = {
  type: 'error' | 'info'
  message: string
  /** Makes it a warning, which outlasts later failures: only a success or the seller's own word ends it. */
  code?: 'mayBeListed' | 'mayStillBeListed' | 'extraListing'
  /** With "extraListing": the live listing that the item does not show. */
  listedID?: string | null
  /** After a failed listing: the account that was used. */
  marketplaceAccount?: MarketplaceAccount | null
  /** After a failed delisting: when it failed, in milliseconds, and who tried. */
  timestamp?: number
  origin?: string
}
