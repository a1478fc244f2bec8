import { TralixError } from '#/core/errors/TralixError'
import { getImagesToList } from '#/marketplaces/files/listingPhotos'
import {
  type Photo,
  photoNotUploaded,
  photoPart,
  uploadFile,
  uploadPhotos,
} from '#/marketplaces/files/uploadPhotos'
import type { ListArgs, ListResult } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { changeListing } from '#/marketplaces/requests/changeListing'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { sessionHeaders, sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { checkAnswer, explainRefusal } from './checkAnswer'
import { findSize } from './findSize'
import type { PoshmarkExtras } from './getUser'
import { createDraft, type PoshmarkWriter, poshmarkWriter } from './poshmarkWriter'
import { toPostBody } from './wire/post'
import { PHOTO_PART, readId } from './wire/requests'

/** Until the last request the post is a draft that no buyer sees; a failure leaves it so. */
export async function list(
  context: MarketplaceHandlerContext,
  args: ListArgs<PoshmarkExtras>,
): Promise<ListResult> {
  const { item, useMarketplaceImages } = args
  const images = getImagesToList({ marketplaceId: 'poshmark', item, useMarketplaceImages })
  const size = await findSize(context, item.listings.poshmark, args.categorySpecifics)

  const writer = await poshmarkWriter(sessionRequest(args), args.extras.csrf)
  const postId = await createDraft(writer, args.user.id)
  const headers = { ...writer.headers, ...sessionHeaders(args) }
  const photoIds = await uploadPhotos(context, images, (photo) =>
    uploadPhoto(context, postId, photo, headers),
  )
  const isMultiQuantity = context.flags.MULTI_QUANTITY_ITEMS
  await fillDraft(writer, postId, toPostBody(item, { size, photoIds, isMultiQuantity }))
  await publish(writer, postId)

  return { listedID: postId, listingURL: POSHMARK.createListingUrl(postId) }
}

async function uploadPhoto(
  context: MarketplaceHandlerContext,
  postId: string,
  photo: Photo,
  headers: Record<string, string>,
): Promise<string> {
  const body = [photoPart(PHOTO_PART, photo)]
  const upload = uploadFile(context, { url: POSHMARK.createImageUrl(postId), body, headers })
  const answer = await checkAnswer(upload).catch((error: unknown) => {
    throw error instanceof TralixError ? error : photoNotUploaded(error)
  })
  const photoId = readId(answer)
  if (!photoId) throw photoNotUploaded()
  return photoId
}

async function fillDraft({ send }: PoshmarkWriter, postId: string, data: object) {
  const answer = await checkAnswer(send({ method: 'POST', url: POSHMARK.updateListingUrl(postId), data }))
  if (readId(answer) !== postId) unreadable('poshmark', 'update')
}

async function publish({ send }: PoshmarkWriter, postId: string) {
  await changeListing(
    send,
    { method: 'PUT', url: POSHMARK.publishedListingUrl(postId), data: {} },
    { result: (body) => readId(body) === postId, refusal: explainRefusal },
  )
}
