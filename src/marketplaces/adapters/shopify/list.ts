import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { getImagesToList } from '#/marketplaces/files/listingPhotos'
import type { ListArgs, ListResult } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { changeListing } from '#/marketplaces/requests/changeListing'
import { SHOPIFY } from '#/model/marketplaces/constants/shopify'
import { sanitizeStoreUrl } from '#/model/marketplaces/shopifyAddresses'
import { locationIdOf } from './locationIdOf'
import type { ShopifyExtras } from './shopifySession'
import { explainErrors, getShopInformationService, openStoreAdmin, type StoreAdmin } from './storeAdmin'
import { uploadImages } from './uploadImages'
import { readCreatedProduct, readErrors, readUserErrors } from './wire/answers'
import { addPublications, createProduct, type Media } from './wire/operations'
import { fromTralixItems } from './wire/product'

export async function list(
  context: MarketplaceHandlerContext,
  args: ListArgs<ShopifyExtras>,
): Promise<ListResult> {
  const { item, useMarketplaceImages } = args
  const { adminURL } = args.extras
  const admin = await openStoreAdmin(args, adminURL, `${sanitizeStoreUrl(adminURL)}products/new`)
  const shop = await getShopInformationService(admin)

  const images = getImagesToList({ marketplaceId: 'shopify', item, useMarketplaceImages })
  const media = await uploadImages(context, admin, adminURL, images)
  const product = fromTralixItems(item, {
    locationId: locationIdOf(item.listings.shopify.marketplaceSpecifics.location) ?? shop.locationId,
    isMultiQuantity: context.flags.MULTI_QUANTITY_ITEMS,
  })
  const { productId, objections } = await create(admin, product, media)
  await publish(admin, productId, shop.publicationId)

  const listedID = SHOPIFY.extractItemId(productId)
  const warnings = objections.map((message) => ({ type: 'info' as const, message }))
  return {
    listedID,
    listingURL: SHOPIFY.createListingUrl(adminURL, listedID),
    ...(warnings.length > 0 && { listingAttemptMessages: warnings }),
  }
}

/** An identifier means that the product exists, whatever errors stand beside it. */
function create({ send, requestOf }: StoreAdmin, product: object, media: Media[]) {
  return changeListing(send, requestOf(createProduct(product, media)), {
    result(answer) {
      const productId = readCreatedProduct(answer)
      return productId ? { productId, objections: readUserErrors(answer, 'productCreate') ?? [] } : undefined
    },
    refusal: ({ status, data }) => (status === 200 ? whyNotCreated(data) : undefined),
  })
}

function whyNotCreated(answer: unknown): TralixError | undefined {
  const { listingError } = errorMessagesDict.list
  const objections = readUserErrors(answer, 'productCreate')

  return (
    explainErrors(answer, listingError) ??
    (objections && new TralixError(objections[0] ?? listingError, { alertTeam: true }))
  )
}

/** The product exists by now. Whatever goes wrong, the seller must hear so, or she would make a second one. */
async function publish(admin: StoreAdmin, productId: string, publicationId: string) {
  const { errorPublication } = errorMessagesDict.shopify
  const answer = await admin.ask(addPublications(productId, publicationId)).catch((error: unknown) => {
    throw TralixError.fromError(
      error,
      errorPublication,
      { alertTeam: true, allowRetry: false },
      { productId },
    )
  })

  const errors = readErrors(answer)
  const userErrors = readUserErrors(answer, 'publishablePublish')
  if (errors || userErrors?.length !== 0) {
    throw new TralixError(
      errorPublication,
      { alertTeam: true },
      { productId, userErrors, ...errors?.context },
    )
  }
}
