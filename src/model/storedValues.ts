// Documents are written by many hands, so a field may hold null or a text where a record or list belongs.

const NO_FIELDS = Object.freeze({})
const NO_ENTRIES = Object.freeze([])

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value)
}

/** The record itself, or always the same empty one. */
export function recordOrEmpty<Fields extends object>(value: Fields | null | undefined): Partial<Fields> {
  return isRecord(value) ? value : NO_FIELDS
}

/** The list itself, or always the same empty one. */
export function listOrEmpty<Entry>(value: readonly Entry[] | null | undefined): readonly Entry[] {
  return Array.isArray(value) ? value : NO_ENTRIES
}

/** A copy that a document takes: absent fields are gone, and dates have become texts. */
export function removeUndefinedValues<Value>(value: Value): Value {
  return value ? JSON.parse(JSON.stringify(value)) : value
}
