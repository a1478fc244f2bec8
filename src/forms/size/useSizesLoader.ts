/*
 * Loads the sizes of a category into the sizes store. With a category, a run of the effect marks
 * the store as loading, maps the category to its eBay counterpart, asks for the sizes of that one,
 * and stores the answer or a readable failure.
 */
import { useEffect, useEffectEvent } from 'react'
import { Logger } from '#/core/context/Logger'
import { isHttpError } from '#/core/errors/clientErrors'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { unlessStale } from '#/core/hooks/unlessStale'
import { useApiClient } from '#/core/http/HTTPClientContext'
import { useCategoryAPI } from '#/marketplaces/categories/useCategoryAPI'
import { getSizesService } from '#/marketplaces/sizes/sizeServices'
import type { Category } from '#/model/taxonomy/category'
import { useSizesActions, useSizesState } from './sizesStore'

/** The app's own catalogue has no sizes: a category borrows those of its counterpart on eBay. */
export function useSizesLoader(category: Category | undefined) {
  const apiClient = useApiClient()
  const { categoryMapper } = useCategoryAPI('general')
  const { load } = useSizesState()
  const { loading, setSizes, setFailure } = useSizesActions()

  async function getSizes() {
    const counterpart = await categoryMapper('ebay')(category)
    // Without a counterpart no sizes are requested, and the empty result goes to `setSizes` like
    // an answer.
    return counterpart && getSizesService({ apiClient }, { marketplace: 'ebay', categoryId: counterpart.id })
  }

  const start = useEffectEvent(() => {
    // The category may be removed while its sizes are on their way.
    if (!category) return void setSizes(undefined)
    loading()
    return unlessStale(getSizes(), setSizes, (failure) => setFailure(explain(failure)))
  })

  // The effect event reads the newest category, so a new object with the same id loads nothing.
  // `load` is listed so that a change of it alone asks again.
  useEffect(() => start(), [category?.id, load])
}

function explain(failure: unknown): string {
  const { getSizeServerError } = errorMessagesDict.sizes
  const { message } = handleException(failure, getSizeServerError, Logger().extend('useSizesAPI'))
  // Only a status of 500 is replaced by the general text; other failures keep the message from
  // `handleException`.
  return isHttpError(failure) && failure.response?.status === 500 ? getSizeServerError : message
}
