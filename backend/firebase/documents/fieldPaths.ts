import type { Fields, Value } from './values'

export type FieldPath = readonly string[]

/** Dotted; a segment that is no plain name stands in backticks. */
export function parseFieldPath(text: string): FieldPath {
  return [...text.matchAll(/`((?:\\.|[^`\\])*)`|[^.`]+/gs)].map(
    ([plain, quoted]) => quoted?.replace(/\\(.)/gs, '$1') ?? plain,
  )
}

export function getField(fields: Fields | undefined, [name, ...rest]: FieldPath): Value | undefined {
  if (!fields || name === undefined || !Object.hasOwn(fields, name)) return undefined
  return rest.length === 0 ? fields[name] : getField(fields[name]?.mapValue?.fields, rest)
}

/** A copy with the value at the path; without a value, a copy without that field. */
export function withField(fields: Fields, [name, ...rest]: FieldPath, value: Value | undefined): Fields {
  if (name === undefined) return fields
  if (rest.length > 0) {
    const map = getField(fields, [name])?.mapValue
    if (!map && !value) return fields
    return { ...fields, [name]: { mapValue: { fields: withField(map?.fields ?? {}, rest, value) } } }
  }
  if (value) return { ...fields, [name]: value }
  const { [name]: _deleted, ...others } = fields
  return others
}
