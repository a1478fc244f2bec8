/*
 * Puts field values into one order, across kinds as well as within a kind. Each value becomes a
 * nested key holding the rank of its kind and then its content, and compareKeys walks two such
 * keys side by side. With the rank in front, contents are compared only when the kinds agree.
 * Equality is the same walk ending in 0, which is how includesValue finds a value.
 */
import { parseTime } from './times'
import { type Fields, numberOf, type Value } from './values'

/** The kinds in the order in which they sort. */
const KINDS: (keyof Value)[][] = [
  ['nullValue'],
  ['booleanValue'],
  ['integerValue', 'doubleValue'],
  ['timestampValue'],
  ['stringValue'],
  ['bytesValue'],
  ['referenceValue'],
  ['geoPointValue'],
  ['arrayValue'],
  ['mapValue'],
]

export function kindOf(value: Value): number {
  return KINDS.findIndex((names) => names.some((name) => name in value))
}

export function compareValues(a: Value, b: Value): number {
  return compareKeys(sortKey(a), sortKey(b))
}

export function includesValue(values: Value[] | undefined, wanted: Value): boolean {
  return values?.some((value) => compareValues(value, wanted) === 0) ?? false
}

/** Texts are held as bytes, because they sort by code point. */
type SortKey = number | Buffer | SortKey[]

function sortKey(value: Value): SortKey {
  return [kindOf(value), keyWithinKind(value)]
}

function keyWithinKind(value: Value): SortKey {
  const number = numberOf(value)
  // NaN becomes an empty list, which is shorter than [number] and so sorts before the other
  // numbers.
  if (number !== undefined) return Number.isNaN(number) ? [] : [number]
  if (value.timestampValue) return parseTime(value.timestampValue)
  if (value.stringValue !== undefined) return Buffer.from(value.stringValue)
  if (value.bytesValue !== undefined) return Buffer.from(value.bytesValue, 'base64')
  // By segments a/b sorts before a-b/c; as one text it would come after, since "-" precedes "/".
  if (value.referenceValue) return value.referenceValue.split('/').map((segment) => Buffer.from(segment))
  if (value.geoPointValue) return [value.geoPointValue.latitude ?? 0, value.geoPointValue.longitude ?? 0]
  if (value.arrayValue) return (value.arrayValue.values ?? []).map(sortKey)
  if (value.mapValue) return keyOfFields(value.mapValue.fields ?? {})
  return Number(value.booleanValue ?? 0)
}

function keyOfFields(fields: Fields): SortKey {
  // Sorting the entries by name makes {b, a} and {a, b} give the same key.
  return Object.entries(fields)
    .map(([name, value]) => [Buffer.from(name), sortKey(value)])
    .sort(compareKeys)
}

function compareKeys(a: SortKey, b: SortKey): number {
  if (Array.isArray(a) && Array.isArray(b)) {
    for (const [index, key] of a.entries()) {
      const other = b[index]
      // If b runs out first, a is the longer list and sorts after it: [1, 2] follows [1].
      const order = other === undefined ? 1 : compareKeys(key, other)
      if (order !== 0) return order
    }
    return a.length - b.length
  }
  if (Buffer.isBuffer(a) && Buffer.isBuffer(b)) return a.compare(b)
  return Number(a > b) - Number(a < b)
}
