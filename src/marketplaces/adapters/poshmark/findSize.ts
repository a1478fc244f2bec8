import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { getCategorySpecificsFactory } from '#/marketplaces/categories/getCategorySpecificsFactory'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { categoryAnswer } from '#/marketplaces/shared/categoryAnswers'
import type { Listing } from '#/model/item/Listing'
import {
  type CategorySpecificsV1,
  CUSTOM_SIZE_SCALE,
  getScaleFieldName,
} from '#/model/taxonomy/categorySpecifics'
import type { PostSize } from './wire/post'

const findSizeField = (fields: CategorySpecificsV1) =>
  Object.values(fields).find(({ id, display }) => [id, display].some((name) => /^size$/i.test(name)))

/** The size that the seller chose in the listing's category; nothing where there is none. */
export async function findSize(
  context: WithApiClient,
  listing: Listing,
  requiredFields: CategorySpecificsV1 = {},
): Promise<PostSize | undefined> {
  const field =
    findSizeField(requiredFields) ??
    findSizeField(await getCategorySpecificsFactory('poshmark')(context, { listing }))
  if (!field) return undefined

  const stored = (name: string) =>
    String(categoryAnswer(listing, listing.overrides.categoryV2?.id, name) ?? '')
  const value = stored(field.id)
  const scaleId = stored(getScaleFieldName(field.id))
  if (!value) return undefined
  if (scaleId === CUSTOM_SIZE_SCALE) return { id: value, display: value }

  const scales = Object.entries(field.scales).filter(
    ([name, { id }]) => !scaleId || [name, id].includes(scaleId),
  )
  for (const [, scale] of scales) {
    const option = scale.options[value] ?? Object.values(scale.options).find(({ id }) => id === value)
    if (option) return { id: option.id, display: option.display, scale: scale.id }
  }
  // Listed under another size, the item would come back from its buyer.
  throw new TralixError(errorMessagesDict.list.sizeNotOffered('poshmark'), {}, { size: value, scaleId })
}
