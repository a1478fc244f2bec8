/*
 * Defines the Facebook handler on top of the shared cookie session. Reading the user, listing and
 * delisting go to their own modules with one context, while connecting and category specifics do
 * nothing here.
 */
import { noopHandler } from '#/marketplaces/handler/absentOperations'
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import { withLogger } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { delist } from './delist'
import { facebookSession } from './facebookSession'
import { type FacebookExtras, getUser } from './getUser'
import { list } from './list'

export const Facebook = defineCookieHandler<FacebookExtras>({
  ...facebookSession,
  operations(handlerContext) {
    // The extended logger is made once, so all three working operations log under the same name.
    const context = withLogger(handlerContext, handlerContext.logger.extend('facebook:handler'))
    return {
      getUser: (session) => getUser(context, session),
      connect: noopHandler,
      getCategorySpecifics: noopHandler,
      list: (args) => list(context, args),
      delist: (args) => delist(context, args),
    }
  },
})
