import { difference } from 'es-toolkit'
import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { getFieldNamerForMarketplace, specificsPath } from '#/forms/specifics/getFieldNamerForMarketplace'
import { useCategorySpecificsState } from '#/forms/specifics/store/categorySpecificsStore'
import { specificsFor } from '#/forms/specifics/store/specificsFor'
import { readField } from '#/forms/values/readField'
import { useWriteField } from '#/forms/values/writeField'
import { isRecord } from '#/model/storedValues'
import { type CategorySpecific, categorySpecificKey } from '#/model/taxonomy/categorySpecifics'
import { mercariFormNames } from './mercariFormNames'

const ANSWERS = specificsPath('mercari')
const nameOf = getFieldNamerForMarketplace('mercari')

/** Some fields apply only once another has a certain value. Answers kept from other categories open none. */
export function appliesTo({ rules }: CategorySpecific, categoryID: string, answers: unknown): boolean {
  const prefix = categorySpecificKey(categoryID, '')
  return (
    !rules?.parentValueID ||
    Object.entries(isRecord(answers) ? answers : {}).some(
      ([key, value]) => key.startsWith(prefix) && value === rules.parentValueID,
    )
  )
}

/**
 * Empties a field that applies no longer, whose answer would be listed unseen. Its row cannot do that:
 * it may be among the optional fields, and those are drawn only on request.
 */
export function DependentFieldEffects() {
  const { getValues, subscribe } = useFormContext()
  const write = useWriteField()
  const categoryID = useCategoryValue(mercariFormNames.overrides.category)?.id
  const groups = specificsFor(useCategorySpecificsState(), 'mercari', categoryID)

  useEffect(() => {
    if (!groups || !categoryID) return
    const fields = Object.values({ ...groups.required, ...groups.optional })
    const applying = () => fields.filter((field) => appliesTo(field, categoryID, getValues(ANSWERS)))
    let applied = applying()

    return subscribe({
      name: ANSWERS,
      formState: { values: true },
      callback({ name }) {
        const before = applied
        applied = applying()
        // A stored version arrives as a whole, without the name of a field, and is taken as it is.
        if (!name) return
        const closed = difference(before, applied).map((field) => nameOf(categoryID, field))
        for (const path of closed) if (readField({ getValues }, path)) write(path, '')
      },
    })
  }, [groups, categoryID, getValues, subscribe, write])

  return null
}
