import { handleException } from '#/core/errors/handleException'
import { buildErrorMetadata } from '#/core/session/errorMetadata'
import {
  MarketplaceUnavailableError,
  MarketplaceUserNotLoggedInError,
  NotConnectedError,
  UserDismissedConnectionFlowError,
} from '../../errors'
import type { ApiHandler, CookieHandler } from '../../handler/MarketplaceHandler'
import { getMarketplaceDeviceUserAgent } from '../userAgent'
import { awaitConnectLink } from './awaitConnectLink'
import { cookieStoreOf, type FlowDependencies } from './FlowDependencies'
import { requireHandler } from './requireHandler'

/**
 * Told that the marketplace's log-in page is the next step. A session that is not known to be over may
 * still be good: behind a challenge, for instance, which the seller can pass on that page.
 */
export type AskForLogin = (reason: { isSessionOver: boolean }) => Promise<void>

/** The grants under way. Until one is through nothing shows, so the seller may well press again. */
const granting = new Set<string>()

/** Grants the marketplace and connects it. True when it ends "connected"; every failure ends in the store. */
export async function connect(
  flow: FlowDependencies,
  marketplaceID: string,
  askForLogin?: AskForLogin,
): Promise<boolean> {
  const { logger, actions } = flow
  const handler = await grant(flow, marketplaceID)
  if (!handler) return false
  actions.loadingMarketplaceConnection({ marketplaceID })
  logger.info('Request to connect to marketplace', { marketplaceID, type: handler.type })

  let isSessionOver = true
  try {
    const account = await (handler.type === 'api' ? throughWebApp(handler) : withStoredSession(flow, handler))
    if (account?.user) {
      actions.marketplaceConnected({ marketplaceID, ...account })
      return true
    }
    actions.marketplaceNotConnected({ marketplaceID })
  } catch (thrown) {
    recordFailure(flow, marketplaceID, thrown)
    if (thrown instanceof MarketplaceUnavailableError) return false
    isSessionOver = thrown instanceof MarketplaceUserNotLoggedInError || thrown instanceof NotConnectedError
  }
  await askForLogin?.({ isSessionOver })
  return false
}

/** Gives the handler to go on with; nothing after a failure, and while an earlier press is being granted. */
async function grant(flow: FlowDependencies, marketplaceID: string) {
  const key = `${flow.userId}/${marketplaceID}`
  if (granting.has(key)) return undefined
  granting.add(key)
  try {
    const handler = requireHandler(flow, marketplaceID)
    await flow.grantedMarketplacesAPI.set({ marketplaceID, operation: 'add' })
    flow.productAnalytics.track('Marketplace Connection Granted', { marketplace_id: marketplaceID })
    return handler
  } catch (thrown) {
    recordFailure(flow, marketplaceID, thrown)
    return undefined
  } finally {
    granting.delete(key)
  }
}

function recordFailure(
  { logger, actions, productAnalytics }: FlowDependencies,
  marketplaceID: string,
  thrown: unknown,
) {
  const dismissed = thrown instanceof UserDismissedConnectionFlowError
  if (dismissed || thrown instanceof MarketplaceUserNotLoggedInError) {
    return actions.marketplaceNotConnected({ marketplaceID, dismissed })
  }
  const error = handleException(thrown, undefined, logger)
  productAnalytics.track('Marketplace Connection Failed to Connect', {
    marketplace_id: marketplaceID,
    ...buildErrorMetadata(error),
  })
  actions.marketplaceConnectionError({ marketplaceID, error })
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
