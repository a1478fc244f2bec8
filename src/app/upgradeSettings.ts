import type { UserSettings } from '#/core/session/UserData'
import { SHOPIFY } from '#/model/marketplaces/constants/shopify'

/** Older settings name a Shopify store's admin by the store's own sub-domain. */
export function upgradeSettings(settings: UserSettings): UserSettings {
  const address = settings.shopify?.adminStoreUrl
  if (!address || !SHOPIFY.isOldAdminURL(address)) return settings
  return {
    ...settings,
    shopify: { ...settings.shopify, adminStoreUrl: SHOPIFY.getAdminConnectionURL(address) },
  }
}
