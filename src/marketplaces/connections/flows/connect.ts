import { handleException } from '#/core/errors/handleException'
import { buildErrorMetadata } from '#/core/session/errorMetadata'
import { MarketplaceUserNotLoggedInError, UserDismissedConnectionFlowError } from '../../errors'
import type { ApiHandler, CookieHandler } from '../../handler/MarketplaceHandler'
import { getMarketplaceDeviceUserAgent } from '../userAgent'
import { awaitConnectLink } from './awaitConnectLink'
import { cookieStoreOf, type FlowDependencies } from './FlowDependencies'
import { requireHandler } from './requireHandler'

/** Grants the marketplace and connects it. True when it ends "connected"; every failure ends in the store. */
export async function connect(flow: FlowDependencies, marketplaceID: string): Promise<boolean> {
  const { logger, actions, productAnalytics } = flow
  try {
    const handler = requireHandler(flow, marketplaceID)
    await flow.grantedMarketplacesAPI.set({ marketplaceID, operation: 'add' })
    productAnalytics.track('Marketplace Connection Granted', { marketplace_id: marketplaceID })
    actions.loadingMarketplaceConnection({ marketplaceID })
    logger.info('Request to connect to marketplace', { marketplaceID, type: handler.type })

    const account = await (handler.type === 'api' ? throughWebApp(handler) : withStoredSession(flow, handler))
    if (account?.user) actions.marketplaceConnected({ marketplaceID, ...account })
    else actions.marketplaceNotConnected({ marketplaceID })
    return Boolean(account?.user)
  } catch (thrown) {
    const dismissed = thrown instanceof UserDismissedConnectionFlowError
    if (dismissed || thrown instanceof MarketplaceUserNotLoggedInError) {
      actions.marketplaceNotConnected({ marketplaceID, dismissed })
      return false
    }
    const error = handleException(thrown, undefined, logger)
    productAnalytics.track('Marketplace Connection Failed to Connect', {
      marketplace_id: marketplaceID,
      ...buildErrorMetadata(error),
    })
    actions.marketplaceConnectionError({ marketplaceID, error })
    return false
  }
}

async function throughWebApp(handler: ApiHandler) {
  await handler.connect()
  await awaitConnectLink(handler.marketplaceID)
  return handler.getUser()
}

async function withStoredSession(flow: FlowDependencies, handler: CookieHandler) {
  const store = cookieStoreOf(flow, handler)
  const cookies = await store.getCookies()
  if (!cookies) return undefined

  const userAgent = await getMarketplaceDeviceUserAgent(handler.marketplaceID)
  const account = await handler.connect({ cookies, countryCode: flow.countryCode, userAgent })
  if (!account?.user) return undefined
  store.persist(cookies)
  return { ...account, cookies }
}
