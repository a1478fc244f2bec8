import { isEqual } from 'es-toolkit'
import { useEffect, useEffectEvent } from 'react'
import { get, useFormContext } from 'react-hook-form'
import { handleException } from '#/core/errors/handleException'
import { unlessStale } from '#/core/hooks/unlessStale'
import { useDebounce } from '#/core/hooks/useDebounce'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteDerived } from '#/forms/values/useWriteDerived'
import { useItemSelectors } from '#/item/store/itemContexts'
import { customEqualityCheck } from './customEqualityCheck'
import { useOpenedValues } from './openedValues'
import { useLookUpMappers } from './useOverrideStaticData'
import {
  useVestiaireLookUps,
  type VestiaireCopyName,
  vcBrandName,
  vcCategoryName,
  vestiaireCopies,
} from './vestiaireCopies'

function useCustomVCOverrideEffect(name: VestiaireCopyName, lookUp: (general: unknown) => Promise<unknown>) {
  const { getValues } = useFormContext()
  const write = useWriteDerived()
  const lookUps = useVestiaireLookUps()
  const opened = useOpenedValues()
  const isListed = Boolean(useItemSelectors().listing('vestiaire')?.listedID)
  const { generalPath } = vestiaireCopies[name]
  const general = useDebounce(useFieldValue(generalPath))

  const ask = useEffectEvent(async (next: unknown) => {
    const first: unknown = get(opened.getState(), generalPath, next)
    // Only the answer for the first value tells whether the copy was following it.
    if (!(name in lookUps.getState()) && !isEqual(next, first))
      lookUps.setState({ [name]: await lookUp(first) })
    return lookUp(next)
  })

  const follow = useEffectEvent((mapped: unknown) => {
    const copy: unknown = getValues(name)
    const wasFollowing = customEqualityCheck(copy, lookUps.getState()[name])
    // Once the item is at Vestiaire, its brand and category no longer change by themselves.
    const isSent = isListed || Boolean(getValues('listings.vestiaire.marketplaceSpecifics.draftId'))
    lookUps.setState({ [name]: mapped })
    if (wasFollowing && !isSent && !isEqual(copy || '', mapped || '')) write(name, mapped ?? '', generalPath)
  })

  useEffect(() => unlessStale(ask(general), follow, handleException), [general])
}

/** Lets Vestiaire's brand and category follow the general form. Call it once for a form, among its effects. */
export function useVestiaireOverrides() {
  const { brand, category } = useLookUpMappers()
  useCustomVCOverrideEffect(vcBrandName, brand('vestiaire'))
  useCustomVCOverrideEffect(vcCategoryName, category('vestiaire'))
}
