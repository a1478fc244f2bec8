import escapeRegExp from 'es-toolkit/compat/escapeRegExp'
import { Logger } from '#/core/context/Logger'
import { hostOf } from './siteHosts'

export function sanitizeStoreUrl(url?: string | null): string {
  if (!url) return ''
  return url.endsWith('/') ? url : `${url}/`
}

// The store's session goes to addresses built from its name, so the name holds nothing that could
// end a host name or leave the store's path.
const BARRED_IN_NAME = String.raw`/\\?#@:%\s`

/**
 * The rules for a store's two admin addresses: the new `{admin}/store/{name}` and the old
 * `{name}.{shops}/admin`. Whatever scheme the seller typed, results have the origins' own.
 */
export function shopifyAddresses({ admin, shops }: { admin: string; shops: string }) {
  const newForm = new RegExp(
    `^https?://${escapeRegExp(hostOf(admin))}/store/(?!\\.)([^${BARRED_IN_NAME}]+)/?$`,
    'i',
  )
  const oldForm = new RegExp(
    `^https?://([^.${BARRED_IN_NAME}]+)\\.${escapeRegExp(hostOf(shops))}/admin/?$`,
    'i',
  )

  const isNewAdminURL = (url: string) => newForm.test(url)
  const isOldAdminURL = (url: string) => oldForm.test(url)
  const nameIn = (url: string) => (oldForm.exec(url) ?? newForm.exec(url))?.[1]
  const adminOf = (name: string) => `${admin}/store/${name}/`
  const storeOrigin = (name: string) => shops.replace('://', () => `://${name}.`)

  function extractShopId(url: string, logger = Logger()): string {
    const name = nameIn(url)
    if (!name) logger.warn('Error extract ShopId', { url })
    return name ?? ''
  }

  /** The form in which a store's address is stored. */
  function getAdminConnectionURL(url: string): string {
    const name = nameIn(url)
    return name ? adminOf(name) : sanitizeStoreUrl(url)
  }

  /** An address of neither form gives a base on the admin host that names no store. */
  function getApiBaseURL(url: string): string {
    const logger = Logger().extend('fn:getApiBaseURL')
    logger.debug('getApiBaseURL', { url })
    const name = extractShopId(url, logger)
    return isOldAdminURL(url) ? `${storeOrigin(name)}/admin` : `${admin}/api/shopify/${name}`
  }

  return {
    isNewAdminURL,
    isOldAdminURL,
    isValidUrlConnection: (url: string) => isNewAdminURL(url) || isOldAdminURL(url),
    extractShopId,
    getAdminConnectionURL,
    getApiBaseURL,
    createListingUrl: (url: string, productId: string) =>
      `${getAdminConnectionURL(url)}products/${productId}`,
    createListingUrlFromShopId: (hostOrName: string, productId: string) =>
      `${adminOf(hostOrName.replace(/\..*/, ''))}products/${productId}`,
    listingURLPattern: `${adminOf('storename')}products/number or ${storeOrigin('storename')}/products/product-name`,
  }
}
