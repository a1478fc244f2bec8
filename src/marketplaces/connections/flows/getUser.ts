import { handleException } from '#/core/errors/handleException'
import { MarketplaceUserNotLoggedInError } from '../../errors'
import type { ApiHandler, ConnectedAccount, CookieHandler } from '../../handler/MarketplaceHandler'
import { getMarketplaceDeviceUserAgent } from '../userAgent'
import { cookieStoreOf, type FlowDependencies } from './FlowDependencies'
import { requireHandler } from './requireHandler'

interface Found {
  account: ConnectedAccount
  cookies?: string
}

export interface GetUserOptions {
  /** The seller is probably not logged in yet: only a session that works changes the connection. */
  quietly?: boolean
}

/** Finds out who is logged in at the marketplace. Gives nothing without a session, null after a failure. */
export async function getUser(
  flow: FlowDependencies,
  marketplaceID: string,
  { quietly }: GetUserOptions = {},
): Promise<ConnectedAccount | undefined | null> {
  const { logger, actions } = flow
  if (!quietly) actions.checkingMarketplaceConnection({ marketplaceID })
  try {
    const handler = requireHandler(flow, marketplaceID)
    logger.info('Request to get marketplace user', { marketplaceID, type: handler.type })

    const found = await (handler.type === 'api' ? fromDocument(flow, handler) : fromSession(flow, handler))
    if (!found) {
      if (!quietly) actions.marketplaceNotConnected({ marketplaceID })
      return undefined
    }
    flow.productAnalytics.track('Marketplace Connection Connected', { marketplace_id: marketplaceID })
    actions.marketplaceConnected({ marketplaceID, cookies: found.cookies, ...found.account })
    return found.account
  } catch (thrown) {
    if (quietly) return null
    if (thrown instanceof MarketplaceUserNotLoggedInError) actions.marketplaceNotConnected({ marketplaceID })
    else
      actions.marketplaceConnectionError({ marketplaceID, error: handleException(thrown, undefined, logger) })
    return null
  }
}

async function fromDocument({ actions }: FlowDependencies, handler: ApiHandler): Promise<Found> {
  actions.loadingMarketplaceConnection({ marketplaceID: handler.marketplaceID })
  return { account: await handler.getUser() }
}

async function fromSession(flow: FlowDependencies, handler: CookieHandler): Promise<Found | undefined> {
  const store = cookieStoreOf(flow, handler)
  const userAgent = await getMarketplaceDeviceUserAgent(handler.marketplaceID)

  async function attempt(refresh: boolean) {
    const cookies = await store.getCookies(refresh)
    if (!cookies) return undefined
    const account = await handler.getUser({ cookies, userAgent, countryCode: flow.countryCode })
    store.persist(cookies)
    return { account, cookies }
  }

  try {
    return await attempt(false)
  } catch (error) {
    // The stored copy may be older than what the web view holds.
    flow.logger.warn('Login attempt error', { error })
    const found = await attempt(true)
    // That the web view holds nothing does not show that the stored session is over.
    if (!found) throw error
    return found
  }
}
