/*
 * Keeps the eBay fields that depend on each other in step, by effects alone. The chosen condition
 * regroups the fields of a trading card in the store and is copied into the category's values, and
 * a change of grader empties the grade. The form is written only where a value differs, so that
 * the effects come to rest after their own writes.
 */
import { isEqual } from 'es-toolkit'
import { useEffect, useEffectEvent, useRef } from 'react'
import { asText } from '#/core/text/asText'
import { getFieldNamerForMarketplace } from '#/forms/specifics/getFieldNamerForMarketplace'
import { useCategorySpecificsActions } from '#/forms/specifics/store/categorySpecificsStore'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteDerived } from '#/forms/values/useWriteDerived'
import { useWriteField } from '#/forms/values/writeField'
import { type CategorySpecificsOptions, genericCategorySpecifics } from '#/model/taxonomy/categorySpecifics'
import { checkIsEbayTradingCardActive, getTradingCardsState } from '#/model/taxonomy/ebayTradingCards'

const nameOf = getFieldNamerForMarketplace('ebay')

/** eBay's rules between a category's fields. It is mounted while those are loaded, and draws nothing. */
export function EbayCategoryEffects({
  categoryId,
  groups,
}: {
  categoryId: string
  groups: CategorySpecificsOptions
}) {
  const conditionId = asText(useFieldValue(nameOf(categoryId, { id: 'condition' })))
  const isCard = checkIsEbayTradingCardActive({ categoryId, conditionId })
  const { setOptions } = useCategorySpecificsActions()

  // `setOptions` replaces `groups`, so an effect that depended on them would start itself again.
  // As an effect event it reads the newest groups without that. A reload unmounts this component,
  // and the fresh groups are regrouped when it mounts again.
  const regroup = useEffectEvent(() => setOptions(getTradingCardsState(groups, conditionId)))
  useEffect(() => {
    if (isCard) regroup()
  }, [isCard, conditionId])

  useConditionCopy(categoryId, conditionId)
  useGradeFollowsGrader(categoryId, isCard)
  return null
}

/** eBay wants the condition among the category's values as well. */
function useConditionCopy(categoryId: string, conditionId: string) {
  const write = useWriteDerived()
  const source = nameOf(categoryId, { id: 'condition' })
  const name = genericCategorySpecifics('ebay')(categoryId, { id: 'condition' })
  const copy = asText(useFieldValue(name))

  // As `copy` is a dependency, a copy that is overwritten elsewhere is put right again. An empty
  // condition leaves the old copy in place.
  useEffect(() => {
    if (conditionId && copy !== conditionId) write(name, conditionId, source)
  }, [name, source, conditionId, copy, write])
}

/** One grader's grade means nothing with another. */
function useGradeFollowsGrader(categoryId: string, isCard: boolean) {
  const write = useWriteField()
  const grader = useFieldValue(nameOf(categoryId, { id: 'Professional Grader' }))
  const gradeName = nameOf(categoryId, { id: 'Grade' })
  const grade = useFieldValue(gradeName)
  // It starts with the stored grader, so opening the form does not clear a stored grade.
  const remembered = useRef(grader)

  useEffect(() => {
    if (!isCard || isEqual(grader, remembered.current)) return
    // The grader is remembered even when there is no grade to clear. From grader A with grade 10
    // to grader B, the grade becomes empty; that write runs the effect again, which now finds B
    // remembered and stops.
    remembered.current = grader
    if (grade) write(gradeName, '')
  }, [isCard, grader, grade, gradeName, write])
}
