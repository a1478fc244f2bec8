import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { ListingNotFoundError } from '#/marketplaces/errors'
import type { DelistArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { changeListing } from '#/marketplaces/requests/changeListing'
import { commonFailure, type Refusal } from '#/marketplaces/requests/refusals'
import { SHOPIFY } from '#/model/marketplaces/constants/shopify'
import { locationIdOf } from './locationIdOf'
import type { ShopifyExtras } from './shopifySession'
import { explainErrors, getShopInformationService, openStoreAdmin } from './storeAdmin'
import { readErrors, readUserErrors } from './wire/answers'
import { archiveProduct } from './wire/operations'

const TEXTS = errorMessagesDict.delist

/** A product is archived, never deleted: it leaves the sales channels and keeps its data. */
export async function delist(args: DelistArgs<ShopifyExtras>): Promise<void> {
  const { listingURL, marketplaceSpecifics, ...listing } = args.item.listings.shopify
  const listedID = String(listing.listedID ?? '')
  const { adminURL } = args.extras
  if (!adminURL) throw new TralixError(TEXTS.itemNotFound)

  const productPage = SHOPIFY.createListingUrl(adminURL, encodeURIComponent(listedID))
  const admin = await openStoreAdmin(args, adminURL, productPage)
  if (!listedID) throw new TralixError(TEXTS.notListed)
  if (!admin.csrfToken) throw new TralixError(TEXTS.noCsrfToken)
  if (!listingURL) throw new TralixError(TEXTS.itemNotFound)

  const locationId =
    locationIdOf(marketplaceSpecifics.location) ?? (await getShopInformationService(admin)).locationId
  if (!locationId) throw new TralixError(TEXTS.noLocation)

  await changeListing(admin.send, admin.requestOf(archiveProduct(listedID, locationId)), {
    result: (answer) => !readErrors(answer) && readUserErrors(answer, 'productUpdate')?.length === 0,
    refusal: whyNotArchived,
  }).catch((error: unknown) => {
    if (error instanceof TralixError) throw error
    throw (
      commonFailure('shopify', error) ?? TralixError.fromError(error, errorMessagesDict.shopify.unknownError)
    )
  })
}

function whyNotArchived({ status, data }: Refusal): TralixError | undefined {
  const [objection] = readUserErrors(data, 'productUpdate') ?? []
  if (status === 404 || objection === 'Product does not exist') return new ListingNotFoundError()
  if (status !== 200) return undefined
  return explainErrors(data, 'Error delisting item') ?? (objection ? new TralixError(objection) : undefined)
}
