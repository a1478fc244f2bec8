import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { siteOfAddress } from '#/core/settings/siteOfAddress'
import type { MarkAsListedArgs, MarkAsListedData } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { getListingIDFromUrl } from '#/marketplaces/listingAddresses/getListingIDFromUrl'
import { SHOPIFY } from '#/model/marketplaces/constants/shopify'
import { sanitizeStoreUrl } from '#/model/marketplaces/shopifyAddresses'
import { openStoreAdmin, requireStoreAddress } from './storeAdmin'
import { readErrors, readProductByHandle } from './wire/answers'
import { productByHandle } from './wire/operations'

const TEXTS = errorMessagesDict.shopify

/** An admin address holds the product's number; a storefront address only its handle, which the store looks up. */
export async function getMarkAsListedData(
  context: MarketplaceHandlerContext,
  { listingURL, countryCode, cookies = '', userAgent }: MarkAsListedArgs,
): Promise<MarkAsListedData> {
  const numberOrHandle = getListingIDFromUrl('shopify', listingURL, countryCode)
  if (listingURL.includes('/admin/products/') || siteOfAddress(listingURL) === 'shopify-admin') {
    return { listingURL, listingID: numberOrHandle }
  }

  const adminURL = requireStoreAddress(context)
  const admin = await openStoreAdmin({ cookies, userAgent }, adminURL)
  const answer = await admin.ask(productByHandle(numberOrHandle))
  const errors = readErrors(answer)
  if (errors) throw new TralixError(TEXTS.badListingUrl, { httpCode: 400 }, errors.context)
  const productId = readProductByHandle(answer)
  if (!productId) throw new TralixError(TEXTS.wrongUrl)

  const listingID = SHOPIFY.extractItemId(productId)
  return { listingID, listingURL: `${sanitizeStoreUrl(adminURL)}products/${listingID}` }
}
