import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { getImagesToList } from '#/marketplaces/files/listingPhotos'
import {
  type Photo,
  photoNotUploaded,
  photoPart,
  uploadFile,
  uploadPhotos,
} from '#/marketplaces/files/uploadPhotos'
import type { ListArgs, ListResult, SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { changeListing } from '#/marketplaces/requests/changeListing'
import type { Refusal } from '#/marketplaces/requests/refusals'
import { sessionHeaders } from '#/marketplaces/requests/sessionRequest'
import { asPhotos } from '#/model/images/photoLists'
import type { Item } from '#/model/item/Item'
import { VESTIAIRE } from '#/model/marketplaces/constants/vestiaire'
import { checkAnswer, explainLoggedOut } from './checkAnswer'
import { getDraft, openDraft, updateFields } from './drafts'
import type { VestiaireExtras } from './getUser'
import { AS_SCRIPT, clientFor, type VCClient } from './MobileVCClient'
import { isJsonRecord, readErrorDetail, readInvoice, readProductId } from './wire/answers'
import { toDraftFields } from './wire/fields'

const fileName = () => 'file0.jpeg'

type Work = { context: MarketplaceHandlerContext; client: VCClient; draftId: string }

/** Fills the item's draft and submits it. After a failure the item keeps the draft for the next attempt. */
export async function list(
  context: MarketplaceHandlerContext,
  args: ListArgs<VestiaireExtras>,
): Promise<ListResult> {
  const { item, useMarketplaceImages } = args
  const images = getImagesToList({ marketplaceId: 'vestiaire', item, useMarketplaceImages })
  const proof = asPhotos(item.listings.vestiaire.marketplaceSpecifics.proofOfOrigin).slice(0, 1)
  const { description, others } = toDraftFields(item)

  const client = await clientFor(args)
  const { id: draftId, photoSlots } = await draftToFill(context, client, item)
  const work = { context, client, draftId }

  // Only the photos that the draft asks for by name keep their places when they arrive together.
  const pace = { atOnce: photoSlots, oneByOneFrom: photoSlots, fileName }
  await uploadPhotos(context, images, (photo) => uploadPhoto(work, photo), pace)
  await updateFields(client, draftId, description)
  await uploadPhotos(context, proof, (photo) => uploadProofOrigin(work, args, photo), { fileName })
  await updateFields(client, draftId, others)

  const listedID = await publishItem(work)
  return { listedID, listingURL: VESTIAIRE.createListingUrl(listedID) }
}

async function draftToFill(context: MarketplaceHandlerContext, client: VCClient, item: Item) {
  const { draftId } = item.listings.vestiaire.marketplaceSpecifics
  const draft = draftId ? await getDraft(client, draftId) : undefined
  if (draft === 'gone') throw new TralixError(errorMessagesDict.vestiaire.draftNotFound)
  return !draft || draft === 'submitted' ? openDraft(context, client, item) : draft
}

async function uploadPhoto({ context, client, draftId }: Work, photo: Photo) {
  const number = photo.index + 1
  const body = [
    { name: 'productDraftId', data: draftId },
    { name: `photo${number}Index`, data: String(number) },
    photoPart(`photo${number}`, photo),
  ]
  const url = `${VESTIAIRE.apiUrl.v2}deposit/photos`
  const answer = await checkAnswer(uploadFile(context, { url, body, headers: client.depositHeaders }), {
    refused: (detail) => new TralixError(`Image ${number}: ${detail}`),
    failed: photoNotUploaded,
  })
  if (!isJsonRecord(answer)) throw photoNotUploaded()
}

async function uploadProofOrigin({ context, client, draftId }: Work, session: SessionArgs, photo: Photo) {
  const body = [
    { name: 'm', data: 'updatePreduct' },
    { name: 'id', data: draftId },
    photoPart('preduct_invoice', photo),
    ...Object.entries(client.credentials.v1).map(([name, data]) => ({ name, data })),
  ]
  const upload = uploadFile(context, { url: VESTIAIRE.apiUrl.v1, body, headers: sessionHeaders(session) })
  const invoice = readInvoice(await checkAnswer(upload))
  if (!invoice) throw new TralixError(errorMessagesDict.networkError)
  if (invoice.error) throw new TralixError(`Proof of origin: ${invoice.errorMessage}`)
}

/** An identifier means listed, whatever errors stand beside it. */
function publishItem({ client, draftId }: Work) {
  const marker = { 'tralix-transform-request': JSON.stringify({ type: 'form-data' }) }
  return changeListing(
    client.sendRequest,
    {
      method: 'PUT',
      url: `${VESTIAIRE.apiUrl.v2}deposit/products/drafts/${encodeURIComponent(draftId)}/submit`,
      headers: { ...client.depositHeaders, ...AS_SCRIPT, ...marker },
      data: { withAddressV2: '1' },
    },
    { result: readProductId, refusal: explainRefusal },
  )
}

function explainRefusal(answer: Refusal) {
  const loggedOut = explainLoggedOut(answer)
  if (loggedOut) return loggedOut
  const detail = answer.status < 500 && answer.status !== 429 && readErrorDetail(answer.data)
  if (!detail) return undefined
  return new TralixError(detail, { alertTeam: true }, { errors: JSON.stringify(detail, null, 2) })
}
