import { mapValues } from 'es-toolkit/object'
import { getLocalUserId } from '#/core/session/localSession'
import { lookUp } from '#/model/lookUp'
import { isCookieBasedHandler } from '../isCookieBasedHandler'
import { type AskForLogin, connect } from './connect'
import { disconnect } from './disconnect'
import { cookieStoreOf, type FlowDependencies } from './FlowDependencies'
import { type GetUserOptions, getUser } from './getUser'

/** The connection flows of one seller. */
export function ConnectionsAPI(given: FlowDependencies) {
  const { logger, handlers, userId } = given
  const actions = whileSignedIn(userId, given.actions)
  const dependencies = { ...given, actions, productAnalytics: whileSignedIn(userId, given.productAnalytics) }
  const flowNamed = (name: string) => ({ ...dependencies, logger: logger.extend(name) })

  return {
    connect: (marketplaceID: string, askForLogin?: AskForLogin) =>
      connect(flowNamed('connect'), marketplaceID, askForLogin),
    getUser: (marketplaceID: string, options?: GetUserOptions) =>
      getUser(flowNamed('getUser'), marketplaceID, options),
    disconnect: (marketplaceID: string) => disconnect(flowNamed('disconnect'), marketplaceID),

    async cleanAllCookies(marketplaceID: string) {
      const handler = lookUp(handlers, marketplaceID)
      if (isCookieBasedHandler(handler)) await cookieStoreOf(dependencies, handler).clearCookies()
    },

    connectionExpired: (marketplace: string) => actions.marketplaceConnectionExpired({ marketplace }),
    /** The seller left the log-in page without logging in. */
    loginClosed: (marketplaceID: string) =>
      actions.marketplaceNotConnected({ marketplaceID, dismissed: true }),

    isApiMarketplace: (marketplaceID: string) => !isCookieBasedHandler(lookUp(handlers, marketplaceID)),
  }
}

export type ConnectionsAPI = ReturnType<typeof ConnectionsAPI>

/** A flow can outlive its seller's log-out. What it reports then must not become the next seller's. */
function whileSignedIn<Calls extends Record<string, (...args: never[]) => void>>(
  userId: string,
  calls: Calls,
) {
  return mapValues(calls, (call) => (...args: never[]) => {
    if (getLocalUserId() === userId) call(...args)
  }) as Calls
}
