import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { ConnectedAccount, SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { refusalOf } from '#/marketplaces/requests/refusals'
import { SHOPIFY } from '#/model/marketplaces/constants/shopify'
import type { ShopifyExtras } from './shopifySession'
import { loadAdminPage, requireStoreAddress } from './storeAdmin'
import type { AdminPage } from './wire/adminPage'

const TEXTS = errorMessagesDict.shopify

export async function getUser(
  context: MarketplaceHandlerContext,
  session: SessionArgs,
): Promise<ConnectedAccount<ShopifyExtras>> {
  const adminURL = requireStoreAddress(context)
  const page = await loadAdminPage(session, adminURL).catch((error: unknown) => {
    if (error instanceof TralixError) throw error
    const isNoStore = refusalOf(error)?.status === 404
    throw TralixError.fromError(error, isNoStore ? TEXTS.account404 : TEXTS.troubleConnection)
  })

  const { id, username, email, shopId, token } = accountOn(page, adminURL)
  if (!id || !username) throw new TralixError(TEXTS.troubleConnection)
  return { user: { id, username, email: email ?? '' }, extras: { shopId: shopId ?? '', adminURL, token } }
}

/** The unified admin site tells who is logged in; a store's own host tells only of the shop. */
function accountOn({ identityUser, shop, csrfToken }: AdminPage, adminURL: string) {
  if (!SHOPIFY.isNewAdminURL(adminURL)) {
    return {
      id: shop?.myshopifyDomain,
      username: shop?.name,
      email: shop?.email,
      shopId: shop?.id,
      token: '',
    }
  }
  const id = SHOPIFY.extractShopId(adminURL)
  return { id, username: identityUser?.displayName, email: identityUser?.email, shopId: id, token: csrfToken }
}
