import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import type { MarketplaceAccount } from '#/model/item/MarketplaceAccount'
import type { MobileMarketplace } from '#/model/marketplaces/marketplaces'
import type {
  ApiUrls,
  ConnectionExtras,
  CookieUrls,
  MarketplaceHandlerType,
} from '../../handler/MarketplaceHandler'

/** "idle": not checked yet. "expired": an operation found the session or the token run out. */
export type ConnectionStatus = 'idle' | 'loading' | 'connected' | 'not-connected' | 'error' | 'expired'

export interface MarketplaceConnectionRecord {
  marketplaceID: MobileMarketplace
  status: ConnectionStatus
  /** A check is under way. That of a session leaves the status as it is until it has ended. */
  isChecking?: boolean
  urls: ApiUrls | CookieUrls
  type: MarketplaceHandlerType
  user?: MarketplaceAccount
  extras?: ConnectionExtras
  /** The session's cookie header text, on "non-api" records. Never log a record whole. */
  cookies?: string
  /** Why the last flow failed. */
  error?: HandledErrorType
  /** The status is "not-connected" because the seller closed the log-in. */
  dismissed?: boolean
}
