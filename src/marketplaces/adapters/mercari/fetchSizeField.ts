import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { readAnswer } from '#/marketplaces/requests/readAnswer'
import { getStaticJSONAsset } from '#/marketplaces/shared/getStaticJSONAsset'
import { lookUp } from '#/model/lookUp'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { recordOrEmpty } from '#/model/storedValues'
import type { CategorySpecificsV1 } from '#/model/taxonomy/categorySpecifics'
import { SIZE_FIELD, sizeList, toSizeField } from './wire/itemFields'

type Sizes = Record<string, unknown>

let sizesByCategory: Promise<Sizes> | undefined

/** It is large, so all who ask share one download. */
function fetchSizes() {
  sizesByCategory ??= getStaticJSONAsset<Sizes>(MERCARI.categorySpecificsStaticUrl).catch((failure) => {
    sizesByCategory = undefined
    throw failure
  })
  return sizesByCategory
}

/** From our own asset, so it needs no session. Nothing for a category without sizes. */
export async function fetchSizeField(categoryId: string): Promise<CategorySpecificsV1> {
  const sizes = readAnswer(sizeList, lookUp(recordOrEmpty(await fetchSizes()), categoryId) ?? [])
  if (!sizes) throw new TralixError(errorMessagesDict.mercari.specificsParseError, {}, { categoryId })
  return sizes.length > 0 ? { [SIZE_FIELD]: toSizeField(sizes) } : {}
}
