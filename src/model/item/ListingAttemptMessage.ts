import type { MarketplaceAccount } from './MarketplaceAccount'

/** What came of the last attempt to list or delist. */
export type ListingAttemptMessage = {
  type: 'error' | 'info'
  message: string
  /** After a failed listing: the account that was used. */
  marketplaceAccount?: MarketplaceAccount | null
  /** After a failed delisting: when it failed, in milliseconds, and who tried. */
  timestamp?: number
  origin?: string
}
