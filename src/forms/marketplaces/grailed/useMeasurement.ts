import { isEqual, mapValues } from 'es-toolkit'
import { useEffect, useRef } from 'react'
import { get, useFormContext } from 'react-hook-form'
import { asText } from '#/core/text/asText'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { defaultValuesOf } from '#/forms/values/formInternals'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'
import { marketplacePath } from '#/model/fieldPaths'
import { measurementsHelper } from '#/model/taxonomy/grailedMeasurements'

const { getOverrideName, getMarketplaceSpecificName } = marketplacePath.grailed

const CATEGORY = getOverrideName('categoryV2')
export const MEASUREMENTS = getMarketplaceSpecificName('measurements')
export const UNIT = getMarketplaceSpecificName('measurementType')

/** The measurements that the category takes. Kinds of goods share names, so a change of kind sets all to 0. */
export function useMeasurement() {
  const { control, getValues } = useFormContext()
  const write = useWriteField()
  const category = useCategoryValue(CATEGORY)
  const { categoryRoot, isMeasurement, getOptions } = measurementsHelper(category?.path)
  const measuredRoot = useRef(categoryRoot)
  // The seller may clear the category on her way to another of the same kind.
  const isChosen = category !== undefined

  useEffect(() => {
    if (!isChosen || categoryRoot === measuredRoot.current) return
    measuredRoot.current = categoryRoot
    const stored = getValues(MEASUREMENTS)
    // A version that another device has saved brings the measurements of its own kind.
    const isAsSaved = [CATEGORY, MEASUREMENTS].every((path) =>
      isEqual(getValues(path), get(defaultValuesOf(control), path)),
    )
    if (stored && !isAsSaved)
      write(
        MEASUREMENTS,
        mapValues(stored, () => 0),
      )
  }, [isChosen, categoryRoot, control, getValues, write])

  return { active: isMeasurement, fields: getOptions(), type: asText(useFieldValue(UNIT)) }
}
