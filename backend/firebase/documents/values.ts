/*
 * Translates between plain JavaScript values and the tagged values of documents. Going in,
 * `toFields` and `toValue` call each other down through nested maps and lists; coming out,
 * `fromFields` and `fromValue` do the same. The way back is not exact: bytes and references come
 * out as plain strings, which would go in again as `stringValue`.
 */
import { mapValues } from 'es-toolkit/object'

/** A value as the client sends it and as it is stored: exactly one of these is there. */
export interface Value {
  nullValue?: null | 'NULL_VALUE'
  booleanValue?: boolean
  integerValue?: string
  /** Texts stand for what JSON has no number for: "NaN", "Infinity", "-0". */
  doubleValue?: number | string
  timestampValue?: string
  stringValue?: string
  bytesValue?: string
  referenceValue?: string
  geoPointValue?: { latitude?: number; longitude?: number }
  arrayValue?: { values?: Value[] }
  mapValue?: { fields?: Fields }
}

export type Fields = Record<string, Value>

export function toFields(record: object): Fields {
  // A property that is undefined is left out, whereas an undefined element of a list becomes null
  // and keeps its place.
  const entries = Object.entries(record).filter(([, value]) => value !== undefined)
  return Object.fromEntries(entries.map(([name, value]) => [name, toValue(value)]))
}

export function toValue(plain: unknown): Value {
  if (plain === null || plain === undefined) return { nullValue: null }
  if (typeof plain === 'boolean') return { booleanValue: plain }
  if (typeof plain === 'string') return { stringValue: plain }
  if (typeof plain === 'number') {
    // 3 becomes the integer "3", 1.5 stays a double, and NaN becomes the text "NaN", since JSON
    // would turn it into null.
    if (Number.isSafeInteger(plain)) return { integerValue: String(plain) }
    return { doubleValue: Number.isFinite(plain) ? plain : String(plain) }
  }
  // This must come before the test for objects: a date has no entries of its own and would be
  // stored as an empty map.
  if (plain instanceof Date) return { timestampValue: plain.toISOString() }
  if (Array.isArray(plain)) return { arrayValue: { values: plain.map(toValue) } }
  if (typeof plain === 'object') return { mapValue: { fields: toFields(plain) } }
  throw new TypeError(`A document cannot hold a ${typeof plain}`)
}

export function fromFields(fields: Fields): Record<string, unknown> {
  return mapValues(fields, fromValue)
}

function fromValue(value: Value): unknown {
  if (value.mapValue) return fromFields(value.mapValue.fields ?? {})
  if (value.arrayValue) return (value.arrayValue.values ?? []).map(fromValue)
  if (value.timestampValue) return new Date(value.timestampValue)
  // With `??`, the values 0, false and '' are kept; `||` would pass over them and end at null.
  return (
    numberOf(value) ??
    value.stringValue ??
    value.booleanValue ??
    value.bytesValue ??
    value.referenceValue ??
    value.geoPointValue ??
    null
  )
}

export function numberOf(value: Value | undefined): number | undefined {
  const number = value?.integerValue ?? value?.doubleValue
  return number === undefined ? undefined : Number(number)
}
