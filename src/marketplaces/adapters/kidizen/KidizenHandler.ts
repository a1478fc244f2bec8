/*
 * Joins Kidizen's session description with its operations to form the marketplace's handler.
 */
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import type { GetUserArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { delist } from './delist'
import { getUser, type KidizenExtras } from './getUser'
import { kidizenSession } from './kidizenSession'
import { list } from './list'

export const KidizenHandler = defineCookieHandler<KidizenExtras>({
  ...kidizenSession,
  operations(context) {
    // Connecting and refreshing are the same request, so both return the seller together with a
    // fresh CSRF token.
    const readUser = (session: GetUserArgs) => getUser(context, session)
    return {
      getUser: readUser,
      connect: readUser,
      list: (args) => list(context, args),
      delist: (args) => delist(context, args),
    }
  },
})
