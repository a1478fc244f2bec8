import get from 'es-toolkit/compat/get'
import type { Listing } from '#/model/item/Listing'
import { categorySpecificKey } from '#/model/taxonomy/categorySpecifics'

type Answered = Pick<Listing, 'categorySpecifics'>

// A listing also keeps what was filled in for earlier categories. None of that may reach a marketplace.

/** The seller's answer to one field of a category. */
export const categoryAnswer = (
  { categorySpecifics }: Answered,
  categoryId: string | undefined,
  fieldId: string,
): unknown => get(categorySpecifics, categorySpecificKey(categoryId ?? '', fieldId))

/** All her answers, each with its field, for a category whose identifier has no dot. */
export function categoryAnswers({ categorySpecifics }: Answered, categoryId = ''): [string, unknown][] {
  const prefix = categorySpecificKey(categoryId, '')
  return Object.entries(categorySpecifics ?? {})
    .filter(([key]) => key.startsWith(prefix))
    .map(([key, value]) => [key.slice(prefix.length), value])
}
