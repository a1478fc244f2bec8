import { isEqual } from 'es-toolkit'
import { isEmptyCustom } from '#/model/emptiness'

/** Whether two form values are in step: equal, or both empty in whatever way. */
export const customEqualityCheck = (one: unknown, other: unknown) =>
  isEqual(one, other) || (isEmptyCustom(one) && isEmptyCustom(other))
