import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { getImagesToList } from '#/marketplaces/files/listingPhotos'
import { type Photo, photoPart, uploadFile, uploadPhotos } from '#/marketplaces/files/uploadPhotos'
import type { ListArgs, ListResult } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { commonFailure, refusalOf } from '#/marketplaces/requests/refusals'
import { sessionHeaders } from '#/marketplaces/requests/sessionRequest'
import { FACEBOOK } from '#/model/marketplaces/constants/facebook'
import { mutate } from './client'
import { FacebookUnableToRetrieveInformation } from './errors'
import { type FacebookOperationContext, toOperationContext } from './FacebookOperationContext'
import { initializeFacebookServiceDeps } from './facebookRequest'
import type { FacebookExtras } from './getUser'
import { inSellersWords } from './sendFbReq'
import { toListItem } from './toListItem'
import { dataOf } from './wire/answers'

type Args = ListArgs<FacebookExtras>

const PHOTO_ID = /"photoID"\s*:\s*"([^"]+)"/

/** The photos stay unpublished until the last request; a failure leaves them so. */
export async function list(handlerContext: MarketplaceHandlerContext, args: Args): Promise<ListResult> {
  const logger = handlerContext.logger.extend('mobile-facebook-list')
  const context = toOperationContext(args, logger)

  logger.info('Uploading images')
  const photoIds = await uploadImages(handlerContext, args)
  logger.info('Mapping item')
  const facebookItem = await toListItem(context, {
    tralixItem: args.item,
    photoIds,
    marketplaceUser: args.user,
    marketplaceExtras: args.extras,
  })
  const listed = await createListing(context, facebookItem)
  logger.info('Listing', listed)
  return listed
}

async function uploadImages(context: MarketplaceHandlerContext, args: Args): Promise<string[]> {
  const { rootRequestBody } = await initializeFacebookServiceDeps(args).catch((error: unknown) => {
    throw inSellersWords(error, context.logger)
  })
  const { item, useMarketplaceImages } = args
  const images = getImagesToList({ marketplaceId: 'facebook', item, useMarketplaceImages })
  return uploadPhotos(
    context,
    images,
    (photo) => uploadPhoto(context, args, rootRequestBody.fb_dtsg, photo),
    {
      atOnce: FACEBOOK.imageLimit,
      fileName: () => 'blob',
    },
  )
}

async function uploadPhoto(context: MarketplaceHandlerContext, args: Args, token: string, photo: Photo) {
  const notPosted = (status?: number) =>
    new TralixError(errorMessagesDict.extension.imageUploadError, {}, { status })
  const answer = await uploadFile(context, {
    url: `${FACEBOOK.uploadUrl}?__a=1&fb_dtsg=${token}`,
    headers: sessionHeaders(args),
    body: [
      { name: 'fb_dtsg', data: token },
      { name: 'qn', data: 'comet_marketplace_composer' },
      { name: 'target_id', data: args.extras.fbMarketplaceID },
      { name: 'source', data: '8' },
      { name: 'profile_id', data: String(args.user.id) },
      { name: 'waterfallxapp', data: 'comet' },
      photoPart('farr', photo),
      { name: 'upload_id', data: '1024' },
      { name: 'published', data: 'false' },
    ],
  }).catch((error: unknown) => {
    const refusal = refusalOf(error)
    throw refusal ? (commonFailure('facebook', error) ?? notPosted(refusal.status)) : error
  })
  const photoId = PHOTO_ID.exec(answer)?.[1]
  if (!photoId) throw notPosted()
  return photoId
}

/** An identifier means listed, whatever errors stand beside it. */
async function createListing(context: FacebookOperationContext, facebookItem: object): Promise<ListResult> {
  const listedID = await mutate(
    context,
    'createStoryMutation',
    { facebookItem },
    {
      result: (answer) => dataOf(answer).marketplace_listing_create?.listing?.id?.toString() || undefined,
      refusal: (answer) =>
        dataOf(answer).marketplace_listing_create === null
          ? new FacebookUnableToRetrieveInformation({
              fn: 'createStoryMutation',
              facebookItem: JSON.stringify(facebookItem),
            })
          : undefined,
    },
  )
  return { listedID, listingURL: FACEBOOK.createListingUrl(listedID) }
}
