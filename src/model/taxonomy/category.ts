import { array, boolean, type ObjectSchema, object, string } from 'yup'

/** What `categoryV2` holds: the app's own category in the general details, a marketplace's in its overrides. */
export type Category = {
  id: string
  /** The identifiers from the top category down to this one. */
  path: string[]
  displayName: string
  /** The names from the top category down to this one. */
  displayPath: string[]
  /** It has no sub-categories and can be chosen for a listing. */
  isLeaf?: boolean
  hasChildren?: boolean
  /** Whatever the marketplace keeps with the category. */
  extras?: Record<string, unknown>
}

export const CategorySchema: ObjectSchema<Category> = object({
  id: string().required(),
  path: array(string().required()).required(),
  displayName: string().required(),
  displayPath: array(string().required()).required(),
  isLeaf: boolean(),
  hasChildren: boolean(),
  extras: object().optional(),
})

export function isTralixCategory(value: unknown): value is Category {
  // The schema would read a JSON text as the record that it spells.
  return typeof value === 'object' && CategorySchema.isValidSync(value)
}
