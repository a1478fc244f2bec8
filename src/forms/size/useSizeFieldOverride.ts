import { useEffect, useEffectEvent, useState } from 'react'
import { useFormContext } from 'react-hook-form'
import { handleException } from '#/core/errors/handleException'
import { unlessStale } from '#/core/hooks/unlessStale'
import { useApiClient } from '#/core/http/HTTPClientContext'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { keyOf } from '#/forms/fields/dropdown/storedChoice'
import { getFieldNamerForMarketplace } from '#/forms/specifics/getFieldNamerForMarketplace'
import { readField } from '#/forms/values/readField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'
import { getSizeMapper, type SizeMatch } from '#/marketplaces/sizes/sizeServices'
import { generalDetailsPath, marketplacePath } from '#/model/fieldPaths'
import type { Size } from '#/model/item/GeneralDetails'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { type CategorySpecificOption, getScaleFieldName } from '#/model/taxonomy/categorySpecifics'
import { SIZE_PATHS } from './sizePaths'

const NO_OPTIONS: Record<string, CategorySpecificOption> = {}

/**
 * Keeps a marketplace's size fields in step with the general size, until the seller changes them.
 * `sizeOptions` are for a marketplace whose sizes the web API does not know; null while they are not loaded.
 */
export function useSizeFieldOverride(
  marketplaceID: Marketplace,
  sizeOptions: typeof NO_OPTIONS | null = NO_OPTIONS,
) {
  const apiClient = useApiClient()
  const { getValues } = useFormContext()
  const write = useWriteField()
  const size = useFieldValue(generalDetailsPath('size')) as Size | undefined
  const categoryId = useCategoryValue(marketplacePath[marketplaceID].getOverrideName('categoryV2'))?.id
  /** By path: what the mapper last gave for it. */
  const [mapped] = useState(() => new Map<string, string>())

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
        if (follows && held !== next) write(name, next)
        mapped.set(name, next)
      }
    }
  })

  useEffect(() => {
    const ownerId = size?.categoryId || getValues(`${SIZE_PATHS.category}.id`)
    const isChosen = size && keyOf(size.option) !== ''
    if (!categoryId || !sizeOptions || !ownerId || !isChosen) return
    const request = getSizeMapper(
      { apiClient },
      {
        size: { ...size, categoryId: ownerId },
        to: { marketplace: marketplaceID, categoryId },
        categorySpecifics: sizeOptions,
      },
    )
    return unlessStale(request, (match) => copy(categoryId, match), handleException)
  }, [apiClient, getValues, marketplaceID, categoryId, size, sizeOptions])
}
