/*
 * Creates a Grailed listing from an item. One writer, with its fresh cookies and token, serves the
 * whole run: it asks for a signed form per photo and finally posts the listing. The photos go
 * first because the listing body holds their addresses and sizes. The answer is then read as a
 * created listing or explained as a refusal.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { getImagesToList } from '#/marketplaces/files/listingPhotos'
import { type Photo, photoNotUploaded, uploadFile, uploadPhotos } from '#/marketplaces/files/uploadPhotos'
import type { ListArgs, ListResult } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { changeListing } from '#/marketplaces/requests/changeListing'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import type { Refusal } from '#/marketplaces/requests/refusals'
import { PARTNER_HEADER } from '#/marketplaces/requests/sessionRequest'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import { explainRefusal, toSessionError } from './explainFailure'
import type { GrailedExtras } from './getUser'
import { grailedWriter } from './grailedWriter'
import { namesNoListing, readCreatedListing, toListItem } from './wire/listing'
import { bucketForm, bucketHeaders, type PhotoRecord, readPresign, toPhotoRecord } from './wire/photos'

export async function list(
  context: MarketplaceHandlerContext,
  args: ListArgs<GrailedExtras>,
): Promise<ListResult> {
  const { item, userAgent, useMarketplaceImages = true } = args
  const images = getImagesToList({ marketplaceId: 'grailed', item, useMarketplaceImages })
  // Checked before the first request, so an item without photos costs no cookies and no uploads.
  if (images.length === 0) throw new Error('A Grailed listing needs a photo')

  const send = await grailedWriter(args)
  const photos = await uploadPhotos(context, images, (photo) => uploadPhoto(context, send, photo, userAgent))
  // A known refusal is explained first; notCreated is asked only when explainRefusal has nothing
  // to say.
  return changeListing(
    send,
    { method: 'POST', url: GRAILED.listingsUrl, headers: PARTNER_HEADER, data: toListItem(item, photos) },
    { result: readCreatedListing, refusal: (answer) => explainRefusal(answer) ?? notCreated(answer) },
  )
}

/** Grailed signs a form for each photo, with which the bucket takes it without seeing the session. */
async function uploadPhoto(
  context: MarketplaceHandlerContext,
  send: SendRequest,
  photo: Photo,
  userAgent?: string,
): Promise<PhotoRecord> {
  // Each photo gets its own form, because the signed fields and the resulting image address belong
  // to one upload.
  const presign = readPresign(await send({ url: GRAILED.imgPresignUrl }).catch(toSessionError))
  if (!presign) throw photoNotUploaded()

  const upload = {
    url: GRAILED.uploadImgUrl,
    body: bucketForm(presign.fields, photo),
    headers: bucketHeaders(userAgent),
  }
  // An error that already has a message for the user is kept; others are wrapped as a failed
  // upload.
  await uploadFile(context, upload).catch((error: unknown) => {
    throw error instanceof TralixError ? error : photoNotUploaded(error)
  })
  // Grailed's photo record needs width and height, which are measured from the local file.
  const size = await context.getImageSize(photo.path).catch((error: unknown) => {
    throw TralixError.fromError(error, errorMessagesDict.grailed.imageUpload)
  })
  return toPhotoRecord(presign.image_url, size)
}

/**
 * Covers a 200 whose record has no identifier, such as { data: {} }. With an identifier but no
 * path it returns undefined, because the listing may exist and must not be reported as failed.
 */
function notCreated({ status, data }: Refusal) {
  if (status !== 200 || !namesNoListing(data)) return undefined
  return new TralixError(errorMessagesDict.grailed.createListingError, { alertTeam: true })
}
