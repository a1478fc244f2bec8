import { cloneDeep, isEqual } from 'es-toolkit'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useFormContext } from 'react-hook-form'
import { handleException } from '#/core/errors/handleException'
import { useApiClient } from '#/core/http/HTTPClientContext'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { keyOf } from '#/forms/fields/dropdown/storedChoice'
import { recallLaggingCopies } from '#/forms/overrides/laggingCopies'
import { useOpenedValues } from '#/forms/overrides/openedValues'
import { getFieldNamerForMarketplace } from '#/forms/specifics/getFieldNamerForMarketplace'
import { useBeforeSave, waitForLookUps } from '#/forms/values/beforeSave'
import { readField } from '#/forms/values/readField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteDerived } from '#/forms/values/useWriteDerived'
import { getSizeMapper, type SizeMatch } from '#/marketplaces/sizes/sizeServices'
import { generalDetailsPath, marketplacePath } from '#/model/fieldPaths'
import type { Size } from '#/model/item/GeneralDetails'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { getScaleFieldName } from '#/model/taxonomy/categorySpecifics'
import { SIZE_PATHS } from './sizePaths'

const isChosen = (size?: Size): size is Size => keyOf(size?.option) !== ''

/** The same size of another category is another one to a marketplace. */
const keysOf = (size?: Size) => [size?.categoryId, size?.option, size?.scale].map(keyOf)

const differ = (a?: Size, b?: Size) => isChosen(a) && isChosen(b) && keyOf(a.option) !== keyOf(b.option)

/** Keeps a marketplace's size fields in step with the general size, until the seller changes them. */
export function useSizeFieldOverride(marketplaceID: Marketplace) {
  const apiClient = useApiClient()
  const { getValues } = useFormContext()
  const opened = useOpenedValues()
  const write = useWriteDerived()
  const size = useFieldValue(generalDetailsPath('size')) as Size | undefined
  const categoryId = useCategoryValue(marketplacePath[marketplaceID].getOverrideName('categoryV2'))?.id
  /** By path: what the mapper last gave for it. */
  const [mapped] = useState(() => new Map<string, string>())
  const copyPath = marketplacePath[marketplaceID].getFieldName('categorySpecifics')
  /** The general size for which the fields stand. It moves on only with an answer. */
  const [followed] = useState(() => ({
    size:
      (recallLaggingCopies(getValues('itemID'))[copyPath] as Size | undefined) ??
      cloneDeep(opened.getState().generalDetails?.size ?? size),
  }))
  const catchUp = useRef<() => Promise<unknown>>(undefined)

  const copy = useEffectEvent((categoryID: string, { size, scale }: SizeMatch) => {
    // A value means nothing in another scale, so those two follow together or not at all.
    const isPair = size && scale?.id === getScaleFieldName(size.id)
    for (const fields of isPair ? [[size, scale]] : [[size], [scale]]) {
      const copies = fields.flatMap((field) => {
        if (!field?.option?.value) return []
        const name = getFieldNamerForMarketplace(marketplaceID)(categoryID, field)
        return { name, next: field.option.value, held: readField({ getValues }, name) }
      })
      const follows = copies.every(({ name, next, held }) =>
        [undefined, next, mapped.get(name)].some((value) => value === held),
      )
      for (const { name, next, held } of copies) {
        if (follows && held !== next) write(name, next, generalDetailsPath('size'))
        mapped.set(name, next)
      }
    }
  })

  useEffect(() => {
    const ownerId = size?.categoryId || getValues(`${SIZE_PATHS.category}.id`)
    if (!categoryId || !ownerId || !isChosen(size)) return
    const to = { marketplace: marketplaceID, categoryId }

    async function follow(next: Size) {
      const asked = { ...next, categoryId: next.categoryId || ownerId }
      const match = await getSizeMapper({ apiClient }, { size: asked, to })
      if (catchUp.current !== askAgain) return
      copy(to.categoryId, match)
      followed.size = cloneDeep(next)
    }
    const ask = async () => {
      // Only the answer for the earlier size tells which fields were following it.
      if (followed.size && mapped.size === 0 && differ(followed.size, size)) await follow(followed.size)
      await follow(size)
    }
    const askAgain = () => first.catch(ask)
    const first = ask()
    first.catch(handleException)
    catchUp.current = askAgain
    return () => {
      catchUp.current = undefined
    }
  }, [apiClient, getValues, marketplaceID, categoryId, size, followed, mapped])

  /** Whether a field may hold what an earlier size gave. */
  const mayBeFollowing = () =>
    mapped.size === 0 || [...mapped].some(([name, value]) => readField({ getValues }, name) === value)

  useBeforeSave(async (toListOn) => {
    // A category that the app itself fills in after opening asks for a look-up too, but changes no size.
    const isAwaited = toListOn === marketplaceID || !isEqual(keysOf(size), keysOf(followed.size))
    if (catchUp.current && isAwaited) await waitForLookUps(catchUp.current)
    if (!categoryId || !differ(followed.size, size) || !mayBeFollowing()) return []
    return [
      { marketplace: marketplaceID, field: 'size', resume: { path: copyPath, followed: followed.size } },
    ]
  })
}
