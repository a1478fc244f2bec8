/*
 * Joins Mercari's session facts with operations that log under a narrower name. Checking the user
 * and connecting are the same step here.
 */
import { notImplemented } from '#/marketplaces/handler/absentOperations'
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { withLogger } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { getUser } from './getUser'
import { mercariSession } from './mercariSession'
import { forgetTokens } from './mercariUserService'

export const MercariHandler = defineCookieHandler({
  ...mercariSession,
  isBuilt: true,
  operations(context) {
    // `narrowed` keeps the live getters of `context`, so an operation started later still sees the
    // current seller and clients.
    const narrowed = withLogger(context, context.logger.extend('mercari:handler'))
    return {
      getUser: (args) => getUser(narrowed, args),
      connect: (args) => getUser(narrowed, args),
      // Takes the place of the `disconnect` from `defineCookieHandler`, which does nothing.
      disconnect: async () => forgetTokens(),
      getCategorySpecifics: notImplemented('Mercari getCategorySpecifics'),
    }
  },
})
