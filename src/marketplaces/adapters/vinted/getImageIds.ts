import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import {
  type Photo,
  PhotoNotUploadedError,
  photoPart,
  uploadFile,
  uploadPhotos,
} from '#/marketplaces/files/uploadPhotos'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { commonFailure, refusalOf } from '#/marketplaces/requests/refusals'
import type { ItemImage } from '#/model/item/ItemImage'
import { explainAccountRefusal, explainOutage } from './handleRequestErrors'
import { readPhotoId } from './wire/answers'
import type { AssignedPhoto } from './wire/listingBody'

type Target = { url: string; headers: Record<string, string>; tempUuid: string }

const UPLOADS = { atOnce: 4, tries: 3, fileName: () => 'image_meg.jpg' }

/** Uploads a listing's photos, and gives them as the listing names them, in their order. */
export function getImageIds(
  context: MarketplaceHandlerContext,
  images: ItemImage[],
  { tempUuid, ...target }: Target,
): Promise<AssignedPhoto[]> {
  async function upload(photo: Photo): Promise<AssignedPhoto> {
    const body = [
      { name: 'photo[type]', data: 'item' },
      { name: 'photo[temp_uuid]', data: tempUuid },
      photoPart('photo[file]', photo),
    ]
    const id = readPhotoId(await uploadFile(context, { ...target, body }).catch(stopIfHopeless))
    if (!id) throw new Error('Upload error.')
    return { id, orientation: 0 }
  }

  return uploadPhotos(context, images, upload, UPLOADS).catch(explainLastTry)
}

/** A failure that is put into the seller's words here is not tried again. */
function stopIfHopeless(error: unknown): never {
  const answer = refusalOf(error)
  throw (answer && (explainAccountRefusal(answer) ?? commonFailure('vinted', error))) ?? error
}

function explainLastTry(error: unknown): never {
  if (error instanceof TralixError && !(error instanceof PhotoNotUploadedError)) throw error
  const answer = refusalOf(error)
  throw (
    (answer && explainOutage(answer)) ?? TralixError.fromError(error, errorMessagesDict.vinted.uploadImages)
  )
}
