import { isEqual } from 'es-toolkit'
import { createFormStore } from '#/forms/values/createFormStore'

export const vcBrandName = 'listings.vestiaire.overrides.brand'
export const vcCategoryName = 'listings.vestiaire.overrides.categoryV2'

interface Values {
  general: unknown
  /** What Vestiaire's catalogue calls the general value; absent until that is known. */
  mapped: unknown
  copy: unknown
}

const lowerCase = (value: unknown) => (typeof value === 'string' ? value.toLowerCase() : undefined)

/** Vestiaire's brand and category are looked up like the others, but only they can be reset. */
export const vestiaireCopies = {
  [vcBrandName]: {
    generalPath: 'generalDetails.brand',
    isOutOfStep: ({ general, mapped, copy }: Values) =>
      Boolean(lowerCase(mapped)) &&
      typeof copy === 'string' &&
      ![mapped, general].map(lowerCase).includes(lowerCase(copy)),
  },
  [vcCategoryName]: {
    generalPath: 'generalDetails.categoryV2',
    isOutOfStep: ({ general, mapped, copy }: Values) => !isEqual(copy || null, mapped || general || null),
  },
}

export type VestiaireCopyName = keyof typeof vestiaireCopies

/** The latest look-ups by the copy's path, made once for the automatic copy, the row and the editor. */
export const useVestiaireLookUps = createFormStore<Partial<Record<string, unknown>>>({})
