import { randomUUID } from '#/core/text/randomUUID'
import { getImagesToList } from '#/marketplaces/files/listingPhotos'
import type { ListArgs, ListResult } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { changeListing } from '#/marketplaces/requests/changeListing'
import { sessionHeaders } from '#/marketplaces/requests/sessionRequest'
import { listingVintedOverride } from '#/model/selectors/marketplaceListings'
import { getBrandDetails } from './getBrandDetails'
import { getImageIds } from './getImageIds'
import type { VintedExtras } from './getUser'
import { explainChangeRefusal } from './handleRequestErrors'
import { vintedWriter } from './vintedWriter'
import { readCreatedItem } from './wire/answers'
import { toListItem } from './wire/listingBody'

/** The photos go first, under a temporary identifier that the listing then names. */
export async function list(
  context: MarketplaceHandlerContext,
  args: ListArgs<VintedExtras>,
): Promise<ListResult> {
  const { item, useMarketplaceImages, categorySpecifics, extras } = args
  const images = getImagesToList({ marketplaceId: 'vinted', item, useMarketplaceImages })
  const writer = await vintedWriter(args)
  const tempUuid = randomUUID()

  const photos = await getImageIds(context, images, {
    url: writer.urls.uploadImgUrl,
    headers: { ...writer.headers, ...sessionHeaders(args) },
    tempUuid,
  })
  const brand = await getBrandDetails(context, writer, {
    brand: listingVintedOverride(item).brand || item.generalDetails.brand,
    categorySpecifics,
  })

  return changeListing(
    writer.send,
    {
      method: 'POST',
      url: `${writer.urls.apiUrl}/items`,
      data: toListItem(item, { tempUuid, photos, currency: extras.currencyCode, ...brand }),
      headers: {
        ...writer.headers,
        'x-enable-multiple-size-groups': 'true',
        'x-upload-form': 'true',
        ...(extras.anonId && { 'X-Anon-Id': extras.anonId }),
      },
    },
    { result: readCreatedItem, refusal: explainChangeRefusal },
  )
}
