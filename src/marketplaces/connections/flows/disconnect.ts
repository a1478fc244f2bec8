import { handleException } from '#/core/errors/handleException'
import { lookUp } from '#/model/lookUp'
import type { CookieHandler } from '../../handler/MarketplaceHandler'
import { getMarketplaceDeviceUserAgent } from '../userAgent'
import { cookieStoreOf, type FlowDependencies } from './FlowDependencies'

/** Withdraws the grant and ends the connection. Every failure ends in the store. */
export async function disconnect(flow: FlowDependencies, marketplaceID: string): Promise<void> {
  const { logger, actions } = flow
  try {
    const handler = lookUp(flow.handlers, marketplaceID)
    if (!handler) throw new Error('NOT SUPPORTED MARKETPLACE')
    await flow.grantedMarketplacesAPI.set({ marketplaceID, operation: 'delete' })
    actions.disconnectMarketplace({ marketplaceID })

    await (handler.type === 'api' ? handler.disconnect() : endSession(flow, handler))
    flow.productAnalytics.track('Marketplace Connection Removed', { marketplace_id: marketplaceID })
  } catch (thrown) {
    actions.marketplaceConnectionError({ marketplaceID, error: handleException(thrown, undefined, logger) })
  }
}

async function endSession(flow: FlowDependencies, handler: CookieHandler) {
  const store = cookieStoreOf(flow, handler)
  const cookies = (await store.getCookies()) ?? ''
  await handler.disconnect({ cookies, userAgent: await getMarketplaceDeviceUserAgent(handler.marketplaceID) })
  await store.clearCookies()
}
