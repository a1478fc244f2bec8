import { isPlainObject } from 'es-toolkit/predicate'
import type { Item } from '#/model/item/Item'
import { copyData, recordAt } from '../load/draft'

/**
 * The path comes as segments, since keys may hold dots and blanks.
 * The value replaces the stored one whole; an absent value changes nothing.
 */
export type FieldChange = [path: string[], value: unknown]

type Mutations<Value> = Value extends readonly unknown[]
  ? Value
  : Value extends object
    ? { [Key in keyof Value]?: Mutations<Value[Key]> | null }
    : Value

/** Only the fields to change, at any depth. */
export type ItemMutations = Mutations<Item>

/** Records that are one value: merged into the old one, they would keep some of its keys. */
function isOneValue(path: string[], record: object): boolean {
  const key = path.at(-1)
  if (key === 'status') return path.length === 1 || path.length === 3
  if (key === 'size') return 'option' in record && 'scale' in record
  return key === 'categoryV2'
}

export function toFieldChanges(mutations: object, parent: string[] = []): FieldChange[] {
  return Object.entries(mutations).flatMap(([key, value]): FieldChange[] => {
    const path = [...parent, key]
    if (value === undefined) return []
    return isPlainObject(value) && !isOneValue(path, value) ? toFieldChanges(value, path) : [[path, value]]
  })
}

/** A copy of the record as the document database would hold it after the changes. */
export function applyFieldChanges<Data extends object>(data: Data, changes: FieldChange[]): Data {
  const copy = copyData(data)
  for (const [path, value] of changes) {
    if (value === undefined) continue
    const owner = path
      .slice(0, -1)
      .reduce((record, key) => recordAt(record, key) as typeof record, copy as Record<string, unknown>)
    owner[path.at(-1) ?? ''] = copyData(value)
  }
  return copy
}

/** The document database refuses absent values. Timestamps stay what they are. */
export function withoutAbsentValues(value: unknown): unknown {
  if (Array.isArray(value)) return value.map((entry) => withoutAbsentValues(entry) ?? null)
  if (!isPlainObject(value)) return value
  const present = Object.entries(value).filter(([, field]) => field !== undefined)
  return Object.fromEntries(present.map(([key, field]) => [key, withoutAbsentValues(field)]))
}
