import { uniqBy } from 'es-toolkit'
import { fieldOf } from '#/core/errors/clientErrors'

/** A category is the same as another by its `id`. */
const keyOf = (value: unknown) => fieldOf(value, 'id') ?? value

/** The one after the field's value, round and round; nothing when no suggestion would change the field. */
export function nextSuggestion<Value>(suggestions: readonly Value[], current: unknown): Value | undefined {
  const distinct = uniqBy(suggestions, keyOf)
  const place = distinct.findIndex((suggestion) => keyOf(suggestion) === keyOf(current))
  const next = distinct[(place + 1) % distinct.length]
  return keyOf(next) === keyOf(current) ? undefined : next
}
