import { isPlainObject } from 'es-toolkit/predicate'

/** Records that are one value to the seller. Half of one and half of another would be nonsense. */
const WHOLE_RECORDS = new Set(['categoryV2', 'size', 'weight', 'dimensions'])

/** Whether the members of a value are fields of their own. Those of lists and chosen options are not. */
export const isFieldGroup = (key: string, value: unknown): value is Record<string, unknown> =>
  isPlainObject(value) && !WHOLE_RECORDS.has(key) && !('label' in value && 'value' in value)

/** A Grailed region is stored whole, since her default fills it only while all of it is as in a new item. */
export const isStoredGroup = (key: string, value: unknown): value is Record<string, unknown> =>
  isFieldGroup(key, value) && !('amount' in value && 'enabled' in value)
