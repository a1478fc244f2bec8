/*
 * Requests the fields of the current category and keeps the store informed about it. A run names
 * the owner through `loading`, sends the request with the listing and the session, and passes the
 * answer through `take` or stores the failure. It runs again for another marketplace or category,
 * a reload, or a session that comes or goes.
 */
import { omit } from 'es-toolkit'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useFormContext } from 'react-hook-form'
import { handleException } from '#/core/errors/handleException'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { unlessStale } from '#/core/hooks/unlessStale'
import { toCategorySpecificsOptionsMap } from '#/item/listing/categorySpecificsFallback'
import { useCategoryAPI } from '#/marketplaces/categories/useCategoryAPI'
import { useMarketplaceSession } from '#/marketplaces/connections/useMarketplaceSession'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import type { CategorySpecificsV1 } from '#/model/taxonomy/categorySpecifics'
import { useCategorySpecificsActions, useCategorySpecificsState } from './store/categorySpecificsStore'

interface Subject {
  marketplaceID: Marketplace
  /** Of a leaf: no other category has fields. */
  categoryID: string | undefined
  useSpecificsFromParent?: boolean
}

/** Loads a category's fields into the store. It never touches the values in the form. */
export function useCategorySpecificsEffect({ marketplaceID, categoryID, useSpecificsFromParent }: Subject) {
  const { getValues } = useFormContext()
  const { getCategorySpecifics } = useCategoryAPI(marketplaceID)
  const { cookies = '', userAgent } = useMarketplaceSession(marketplaceID) ?? {}
  const hasUpcField = useIsFlagEnabled('EBAY_UPC_CATEGORY_SPECIFICS_FIELD')
  const { load } = useCategorySpecificsState()
  const { loading, setOptions, setError, reset } = useCategorySpecificsActions()
  // It starts with the current count, so earlier reloads do not count as new. Mounted at 3, the
  // first request is not on demand; a reload makes it 4, and 4 > 3 is; a later change of category
  // finds 4 > 4 and is not.
  const answeredLoad = useRef(load)

  function take(specifics: CategorySpecificsV1 = {}) {
    // Without the flag, the UPC stands among the item's details.
    const shown = marketplaceID === 'ebay' && !hasUpcField ? omit(specifics, ['upc']) : specifics
    setOptions(toCategorySpecificsOptionsMap(shown, marketplaceID))
  }

  const start = useEffectEvent(() => {
    const onDemand = load > answeredLoad.current
    // This is set before the early returns, and also after `reset` has put the count back to 0:
    // otherwise the next reload, at 1, would not exceed the old count.
    answeredLoad.current = load
    if (!categoryID) return
    if (!getCategorySpecifics) return void reset()

    loading({ marketplaceID, categoryID })
    // The listing is read when the request starts. Typing in the form does not load the fields
    // again.
    const request = getCategorySpecifics({
      listing: getValues(`listings.${marketplaceID}`),
      useSpecificsFromParent,
      cookies,
      userAgent,
      onDemand,
    })
    return unlessStale(request, take, (failure) => setError(handleException(failure)))
  })

  // Some marketplaces tell their fields only to a connected seller.
  const hasSession = cookies !== ''
  // What is returned by `start` serves as the effect's cleanup. Only the presence of cookies is a
  // dependency: renewed cookies do not start a request, but the next one reads them.
  useEffect(() => start(), [marketplaceID, categoryID, load, hasSession])
}
