import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { CategorySpecificsArgs, SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type {
  MarketplaceHandlerContext,
  WithApiClient,
} from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { Listing } from '#/model/item/Listing'
import { VESTIAIRE } from '#/model/marketplaces/constants/vestiaire'
import type { CategorySpecificsV1 } from '#/model/taxonomy/categorySpecifics'
import { checkAnswer } from './checkAnswer'
import { pageRequest } from './MobileVCClient'

type ItemProperties = { photoInfo: { condition: string }[]; categorySpecifics: CategorySpecificsV1 }

/** By draft. What a draft asks for never changes. */
const extracted = new Map<string, ItemProperties>()

/** The photos and the fields that a draft asks for. Only its submit page tells, which the web API reads for us. */
export async function getItemProperties({ apiClient }: WithApiClient, session: SessionArgs, draftId: string) {
  const known = extracted.get(draftId)
  if (known) return known

  const html = await checkAnswer(
    pageRequest(session)({ url: VESTIAIRE.submitAnItem, params: { id: draftId }, responseType: 'text' }),
  )
  const { data } = await apiClient
    .post<ItemProperties>('/api/marketplaces/vestiaire/extract-data', { html })
    .catch((error: unknown) => {
      throw TralixError.fromError(error, errorMessagesDict.vestiaire.itemNotFound)
    })
  extracted.set(draftId, data)
  return data
}

export async function getCategorySpecifics(
  context: MarketplaceHandlerContext,
  { listing, cookies = '', userAgent }: CategorySpecificsArgs,
): Promise<CategorySpecificsV1> {
  const { marketplaceSpecifics, overrides } = listing as Listing<'vestiaire'>
  const draftId = String(marketplaceSpecifics.draftId ?? '')
  const { specificsParse } = errorMessagesDict.category
  context.logger.debug('Vestiaire getCategorySpecifics', { draftId, category: overrides.categoryV2 })
  if (!draftId) throw new TralixError(specificsParse)

  try {
    return (await getItemProperties(context, { cookies, userAgent }, draftId)).categorySpecifics
  } catch (error) {
    throw TralixError.fromError(error, specificsParse, { alertTeam: false, allowRetry: true })
  }
}
