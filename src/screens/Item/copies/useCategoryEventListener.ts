/*
 * Watches the general category and one marketplace's category in the form, and sends an event when
 * the second was chosen against the mapping. The effect runs on a change of either, and `report`
 * then filters out what is no such choice: first by comparing with the form's default values, then
 * by asking the mapper.
 */
import { useEffect, useEffectEvent } from 'react'
import { get, useFormContext } from 'react-hook-form'
import { handleException } from '#/core/errors/handleException'
import { getLocalUserId } from '#/core/session/localSession'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { defaultValuesOf } from '#/forms/values/formInternals'
import { GENERAL_CATALOGUE } from '#/marketplaces/categories/categoryRow'
import { useCategoryAPI } from '#/marketplaces/categories/useCategoryAPI'
import { generalDetailsPath, marketplacePath } from '#/model/fieldPaths'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import type { Category } from '#/model/taxonomy/category'

const GENERAL_PATH = generalDetailsPath('categoryV2')

/** Tells the catalogue when the seller picks another category than the one to which the general one maps. */
export function useCategoryEventListener(marketplaceID: Marketplace): void {
  const { control } = useFormContext()
  const { categoryMapper, categoryEvent } = useCategoryAPI(marketplaceID)
  const path = marketplacePath[marketplaceID].getOverrideName('categoryV2')
  const general = useCategoryValue(GENERAL_PATH)
  const chosenID = useCategoryValue(path)?.id

  // As an effect event it reads the current defaults and mapper without making them reasons to run
  // the effect again.
  const report = useEffectEvent(async (from: Category, toID: string) => {
    const storedID = (categoryPath: string) => get(defaultValuesOf(control), `${categoryPath}.id`)
    // Goes on only if the general category is the stored one and the marketplace's is not. With 57
    // and 900 stored, picking 901 passes, but a copy that moved because 57 became 58 does not.
    if (from.id !== storedID(GENERAL_PATH) || toID === storedID(path)) return
    const mapped = await categoryMapper(marketplaceID)(from)
    // Choosing the very category that the mapping gives is no disagreement.
    if (mapped?.id === toID) return
    await categoryEvent({
      user_id: getLocalUserId(),
      general_category: from.id,
      general_category_marketplace_id: GENERAL_CATALOGUE,
      marketplace_category: toID,
      marketplace_id: marketplaceID,
    })
  })

  useEffect(() => {
    if (general?.id && chosenID) report(general, chosenID).catch(handleException)
  }, [general, chosenID])
}
