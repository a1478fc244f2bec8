import { ExecPageScript } from '#/core/context/ExecPageScript'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { isFlagEnabled } from '#/core/flags/isFlagEnabled'
import { getImagesToList } from '#/marketplaces/files/listingPhotos'
import { type Photo, photoNotUploaded, uploadFile, uploadPhotos } from '#/marketplaces/files/uploadPhotos'
import type { ListArgs, ListResult, SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { MarketplaceNoAnswerError } from '#/marketplaces/requests/orNoAnswer'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { sessionHeaders, sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { explainFailure } from './api/explainFailure'
import { callerOf } from './api/MercariCaller'
import { runOperation, toGraphQLRequest } from './api/runOperation'
import { MercariRefusalError } from './api/sendMercariRequest'
import { withTokens } from './api/withTokens'
import { findBrandId } from './findBrandId'
import { readGraphQLAnswer } from './wire/graphQL'
import { guardPageOf } from './wire/guardPages'
import { createListing, uploadParts, uploadTempListingPhotos } from './wire/listing'
import { toCreateInput } from './wire/sellInput'

export async function list(context: MarketplaceHandlerContext, args: ListArgs): Promise<ListResult> {
  try {
    const listedID = await publish(context, args)
    return { listedID, listingURL: MERCARI.createListingUrl(listedID) }
  } catch (error) {
    if (guardPageOf(error) === 'challenge') await showChallenge(context)
    throw explainFailure(error)
  }
}

async function publish(context: MarketplaceHandlerContext, args: ListArgs): Promise<string> {
  const { item, useMarketplaceImages } = args
  const caller = callerOf(context, args)
  const images = getImagesToList({ marketplaceId: 'mercari', item, useMarketplaceImages })
  const uploadRequest = await toGraphQLRequest(caller, uploadTempListingPhotos, undefined)

  const [brandId, photoIds] = await Promise.all([
    findBrandId(caller, item),
    uploadPhotos(context, images, (photo) => uploadPhoto(context, args, uploadRequest, photo)),
  ])
  const data = await runOperation(caller, createListing, toCreateInput(item, brandId, photoIds))
  if (data) return data.createListing.id
  throw new MarketplaceNoAnswerError(
    new TralixError(errorMessagesDict.list.listingError, { alertTeam: true }),
  )
}

async function uploadPhoto(
  context: MarketplaceHandlerContext,
  session: SessionArgs,
  request: object,
  photo: Photo,
): Promise<string> {
  const { data, errors } = await withTokens(sessionRequest(session), async (apiHeaders) => {
    const headers = { ...apiHeaders, 'content-type': 'multipart/form-data', ...sessionHeaders(session) }
    const upload = { url: MERCARI.uploadImgUrl, body: uploadParts(request, photo), headers }
    const body = await uploadFile(context, upload).catch((error: unknown) => {
      throw explainFailure(error) instanceof TralixError ? error : photoNotUploaded(error)
    })
    return readGraphQLAnswer(body) ?? { errors: [] }
  })
  if (errors.length > 0) throw photoNotUploaded(new MercariRefusalError(errors))
  const [photoId] = readAnswer(uploadTempListingPhotos.answer, data)?.uploadTempListingPhotos.uploadIds ?? []
  if (!photoId) throw photoNotUploaded()
  return photoId
}

/** Mercari lifts its challenge once the seller has been on its site. */
async function showChallenge({ userId }: MarketplaceHandlerContext) {
  if (!isFlagEnabled('MERCARI_CHALLENGE_OPEN_TAB', userId)) return
  await ExecPageScript()({ url: MERCARI.sellingDashboardUrl, actions: [] }).catch((error) =>
    handleException(error),
  )
}
