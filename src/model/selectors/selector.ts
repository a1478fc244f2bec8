import type { StoredItem } from '../item/Item'
import { recordOrEmpty } from '../storedValues'

export type Selector<Source, Result> = (source?: Source | null) => Result

/**
 * Remembers one result for each record for as long as that record lives, so that a list of a thousand
 * items does not forget one row while it draws the next. An absent record reads as an empty one.
 *
 * Records are told apart by identity: never change one, or a result, after it was read.
 */
export function selector<Source extends object, Result>(
  compute: (source: Partial<Source>) => Result,
): Selector<Source, Result> {
  const results = new WeakMap<object, Result>()

  return (given) => {
    const source = recordOrEmpty(given)
    const known = results.get(source)
    if (known !== undefined || results.has(source)) return known as Result

    const result = compute(source)
    results.set(source, result)
    return result
  }
}

export const itemSelector = <Result>(compute: (item: StoredItem) => Result) =>
  selector<StoredItem, Result>(compute)
