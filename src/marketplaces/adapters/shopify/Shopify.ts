import type { UserSettings } from '#/core/session/UserData'
import { notImplemented } from '#/marketplaces/handler/absentOperations'
import { defineCookieHandler } from '#/marketplaces/handler/defineCookieHandler'
import type { GetUserArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { delist } from './delist'
import { getMarkAsListedData } from './getMarkAsListedData'
import { getUser } from './getUser'
import { list } from './list'
import { type ShopifyExtras, shopifySession } from './shopifySession'

export const Shopify = defineCookieHandler<ShopifyExtras>({
  ...shopifySession,
  operations(context) {
    const readUser = (session: GetUserArgs) => getUser(context, session)
    return {
      getUser: readUser,
      connect: readUser,
      disconnect: () => forgetStore(context),
      list: (args) => list(context, args),
      delist,
      hasCapability: notImplemented('hasCapability'),
      getMarkAsListedData: (args) => getMarkAsListedData(context, args),
    }
  },
})

async function forgetStore(context: MarketplaceHandlerContext) {
  const path = `users/${context.userId}/meta/settings`
  const settings = await context.getFirebaseDoc<UserSettings>(path)
  if (settings?.shopify?.adminStoreUrl) await context.updateFirebaseDoc(path, { shopify: null })
}
