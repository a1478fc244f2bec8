import { TralixError } from '#/core/errors/TralixError'
import type { Download } from '#/marketplaces/files/FileTransfer'
import { downloadImages, getImagesToList } from '#/marketplaces/files/listingPhotos'
import { photoPart } from '#/marketplaces/files/uploadPhotos'
import type { ListArgs, ListResult } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { changeListing } from '#/marketplaces/requests/changeListing'
import type { Refusal } from '#/marketplaces/requests/refusals'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { KIDIZEN } from '#/model/marketplaces/constants/kidizen'
import { explainLoggedOut } from './errors'
import { getUser, type KidizenExtras } from './getUser'
import { normalize, objectToMultipartData } from './wire/itemForm'
import { extractErrorMessage, readListingId } from './wire/pages'

/** Kidizen has no API: this posts the site's own "new item" form, with all the photos in it. */
export async function list(
  context: MarketplaceHandlerContext,
  args: ListArgs<KidizenExtras>,
): Promise<ListResult> {
  const { item, useMarketplaceImages } = args
  const fields = objectToMultipartData('item', normalize(item))
  const { extras } = await getUser(context, args)
  const images = getImagesToList({ marketplaceId: 'kidizen', item, useMarketplaceImages })
  const photos = await downloadImages(context, images)

  try {
    const listedID = await changeListing(
      sessionRequest(args),
      {
        method: 'POST',
        url: `${KIDIZEN.baseUrl}/items`,
        headers: { Origin: KIDIZEN.baseUrl, Referer: KIDIZEN.createUrl },
        responseType: 'text',
        parts: [
          { name: 'authenticity_token', data: extras.csrf },
          ...fields,
          ...photos.map(toPhotoPart),
          { name: 'utf8', data: '✓' },
        ],
      },
      { result: readListingId, refusal, readsNextPage: true },
    )
    return { listedID, listingURL: KIDIZEN.createListingUrl(listedID) }
  } finally {
    for (const photo of photos) photo.clearCachedFile()
  }
}

const toPhotoPart = ({ path, formDataPath }: Download, index: number) =>
  photoPart(`item[images_attributes][${index}][image]`, {
    ...formDataPath,
    fileName: `${path.split('/').at(-1)}.jpeg`,
  })

function refusal(answer: Refusal): Error | undefined {
  // The page of a failing server may show errors too, and leaves open what was done.
  const errors = answer.status < 500 && extractErrorMessage(answer.data)
  return explainLoggedOut(answer) ?? (errors ? new TralixError(errors) : undefined)
}
