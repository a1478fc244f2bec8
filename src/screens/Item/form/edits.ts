import { isEqual, union } from 'es-toolkit'
import { withPhotosAddedElsewhere } from '#/model/images/photoLists'
import { isStoredGroup as isGroup } from '#/model/item/isFieldGroup'

type Values = Record<string, unknown>

type Merges = Map<string, (base: unknown, mine: unknown, theirs: unknown) => unknown>

/** The fields in which an edit does not simply win over a change made elsewhere. */
const MERGES: Merges = new Map([['images', withPhotosAddedElsewhere]])

/** The fields in which `values` differ from `base`, in the same nested shape. */
export function editsOf(base: Values, values: Values): Values {
  const entries = union(Object.keys(base), Object.keys(values)).flatMap((key): [string, unknown][] => {
    const [before, now] = [base[key], values[key]]
    if (isGroup(key, now) && isGroup(key, before)) {
      const edits = editsOf(before, now)
      return Object.keys(edits).length > 0 ? [[key, edits]] : []
    }
    // A save passes over an absent value, and the old one would stay.
    return isEqual(before, now) ? [] : [[key, now === undefined ? '' : now]]
  })
  return Object.fromEntries(entries)
}

/** `values` on a new base: edited fields keep the edit, and all others take the new base's value. */
export function rebase(base: Values, values: Values, newBase: Values, merges = MERGES): Values {
  const entries = union(Object.keys(newBase), Object.keys(values)).map((key) => {
    const [before, mine, theirs] = [base[key], values[key], newBase[key]]
    if (isEqual(before, mine)) return [key, theirs]
    const merge = merges.get(key)
    if (merge && !isEqual(before, theirs)) return [key, merge(before, mine, theirs)]
    if (!isGroup(key, mine) || !isGroup(key, theirs)) return [key, mine]
    return [key, rebase(isGroup(key, before) ? before : {}, mine, theirs, merges)]
  })
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined))
}

/** A new stored version with the gaps that the app had filled in the last one, where they are still gaps. */
export function withFilledGaps(stored: Values, last: { version: Values; defaults: Values }): Values {
  return rebase(last.version, stored, last.defaults, new Map())
}
