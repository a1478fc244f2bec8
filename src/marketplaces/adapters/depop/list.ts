/*
 * Publishes an item as a Depop product. The category extras and the brand are looked up, the
 * record is built from them, the photos are uploaded, and only then is the product created with
 * the picture ids. A refusal over quantity and sizes gets a second attempt without the size set,
 * while any other failure to create ends the listing. The retry recognises its case by the message
 * that explainRefusal produces, so those two have to stay in step.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { getCategoryService } from '#/marketplaces/categories/categorySearch'
import { getImagesToList } from '#/marketplaces/files/listingPhotos'
import { type Photo, uploadFile, uploadPhotos } from '#/marketplaces/files/uploadPhotos'
import type { ListArgs, ListResult } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { changeListing } from '#/marketplaces/requests/changeListing'
import { commonFailure, type Refusal } from '#/marketplaces/requests/refusals'
import { searchBrandService } from '#/marketplaces/shared/searchBrandService'
import type { ListingOverrides } from '#/model/item/Listing'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { type DepopApi, depopApi, getAuthToken } from './depopApi'
import type { DepopExtras } from './getUser'
import { PRODUCTS_URL, toListItemDepop } from './wire/product'
import { PICTURE_REQUEST, readCreatedProduct, readError, readPicture } from './wire/requests'

/**
 * Compared for equality with the finished error message, so inSellersWords has to pass this text
 * on unchanged. It does, because none of the phrases it looks for occurs here.
 */
const VARIANT_SET_REFUSED = 'Only one between quantity and variant_set can be defined'

export async function list(
  context: MarketplaceHandlerContext,
  args: ListArgs<DepopExtras>,
): Promise<ListResult> {
  const { item, extras, useMarketplaceImages = true } = args
  const { overrides } = item.listings.depop
  // A token in the extras wins. The cookies are read only without one, and then a missing token
  // throws before any look-up or upload.
  const send = depopApi(extras.authToken || getAuthToken(args.cookies))

  // The record comes first: nothing removes the pictures of a listing that fails after them.
  const [categoryExtras, brand] = await Promise.all([
    getCategoryExtras(context, overrides),
    getBrand(context, overrides),
  ])
  const record = toListItemDepop(item.listings.depop, {
    countryCode: extras.countryCode,
    categoryExtras,
    brand,
    isMultiQuantity: context.flags.MULTI_QUANTITY_ITEMS,
  })
  const images = getImagesToList({ marketplaceId: 'depop', item, useMarketplaceImages })
  const pictureIds = await uploadPhotos(context, images, (photo) => uploadPhoto(context, send, photo), {
    atOnce: DEPOP.imageLimit,
  })

  // Kept in a variable so that a second attempt can reuse the pictures already uploaded.
  const product = { ...record, pictureIds }
  return createProduct(send, product).catch((error: unknown) => {
    // Depop has taken the sizes off the category since our catalogue last saw it.
    if (!(error instanceof TralixError && error.message === VARIANT_SET_REFUSED && product.variantSetId))
      throw error
    // Swaps the size set for a plain quantity: a stored "3" is sent as 3, and an empty or zero
    // quantity as 1. The undefined variantSetId disappears when the body is written as JSON. This
    // attempt has no catch of its own, so a second refusal reaches the caller.
    return createProduct(send, {
      ...product,
      variantSetId: undefined,
      quantity: Number(overrides.quantity || 1),
    })
  })
}

/** A category that was stored before Depop had size sets is asked for again. */
async function getCategoryExtras(context: MarketplaceHandlerContext, { categoryV2 }: ListingOverrides) {
  const stored = categoryV2 || undefined
  // The presence of the key counts, not its value, so a category known to have no size set is not
  // asked for again at every listing.
  if (stored?.extras && 'variantSetId' in stored.extras) return stored.extras
  const query = { marketplace_id: 'depop', category_id: stored?.id }
  // If the look-up fails, the stored category stands in with its older extras. With nothing stored
  // either, the extras are undefined.
  return (await getCategoryService(context, query).catch(() => stored))?.extras
}

/** A brand that cannot be found is left out. */
async function getBrand(context: MarketplaceHandlerContext, { brand }: ListingOverrides) {
  if (!brand) return undefined
  try {
    const [found] = await searchBrandService(context, {
      marketplaceID: 'depop',
      search: brand,
      matchValue: true,
    })
    // Only the first match is used. An empty result leaves the brand out just as a failed search
    // does, but only the failure is logged.
    return found?.value
  } catch {
    context.logger.warn('depop:brand:notFound', { brand })
    return undefined
  }
}

/**
 * Works in two steps: Depop first issues a picture id with an upload address, then the file is put
 * there. The id is returned only after the file is up, so the product never refers to a picture
 * whose upload failed.
 */
async function uploadPhoto(context: MarketplaceHandlerContext, send: DepopApi, { path }: Photo) {
  const answer = await send(PICTURE_REQUEST).catch((error: unknown) =>
    failUpload(commonFailure('depop', error) ?? error),
  )
  const { id, url } = readPicture(answer) ?? failUpload()
  const headers = { 'Content-Type': 'image/jpeg' }
  await uploadFile(context, { method: 'PUT', url, body: { path }, headers }).catch(failUpload)
  return id
}

/**
 * A TralixError goes on unchanged, which keeps a more exact reason such as a common failure. Any
 * other cause, or none, becomes the image error and is marked for the team.
 */
function failUpload(cause?: unknown): never {
  if (cause instanceof TralixError) throw cause
  throw TralixError.fromError(cause, errorMessagesDict.depop.setImageError, { alertTeam: true })
}

async function createProduct(send: DepopApi, data: object): Promise<ListResult> {
  const { id, slug } = await changeListing(
    send,
    { method: 'POST', url: PRODUCTS_URL, data },
    { result: readCreatedProduct, refusal: explainRefusal },
  )
  return { listedID: id, listingURL: DEPOP.createListingUrl(slug) }
}

function explainRefusal({ status, data }: Refusal): TralixError | undefined {
  const { code, message } = readError(data)
  // Returning undefined leaves the refusal to changeListing. The code comes from the body and is
  // separate from the HTTP status: code 422 with a message is explained, while code 500 or a
  // status of 429 is not. The negated range also catches a code that is not a number.
  if (!message || status === 429 || !(code >= 400 && code < 500)) return undefined
  return new TralixError(inSellersWords(message), {}, { status, code, originalErrorMessage: message })
}

function inSellersWords(message: string): string {
  if (message.includes('variant set posted without variants'))
    return errorMessagesDict.item.formValidationText
  // Has to come before the next check, because this message can carry the same prefix and would
  // turn into the missing-specifics text. "non_field_errors: price is too high" becomes "price is
  // too high".
  if (message.includes('price is too high')) return message.replace('non_field_errors: ', '')
  return message.includes('non_field_errors') ? errorMessagesDict.depop.categorySpecificsMissing : message
}
