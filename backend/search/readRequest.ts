// The engine refuses what it does not know: passed over, a clause would give wrong hits that look right.

import { mixed, type ObjectShape, object } from 'yup'
import { lookUp } from '#/model/lookUp'
import { isRecord } from '#/model/storedValues'
import { WebApiError } from '../webApi/WebApiError'
import type { Value } from './Snapshot'

export const refusal = (reason: string) => new WebApiError(400, `The search was refused: ${reason}.`)

/** A record with these parameters and no others. */
export const parameters = <Shape extends ObjectShape>(shape: Shape) =>
  object(shape).noUnknown().strict().required()

export const scalar = mixed((value): value is Value =>
  ['string', 'number', 'boolean'].includes(typeof value),
).defined()

export const anyRecord = mixed(isRecord)

/** The language names a clause's kind, and mostly its field, by the one key of a record. */
export function onlyEntry(record: unknown): [name: string, value: unknown] {
  const [entry, ...others] = isRecord(record) ? Object.entries(record) : []
  if (!entry || others.length > 0) throw refusal(`${JSON.stringify(record)} is not a record of one key`)
  return entry
}

export function known<Entry>(table: Record<string, Entry>, name: string, what: string): Entry {
  const entry = lookUp(table, name)
  if (!entry) throw refusal(`unknown ${what} "${name}"`)
  return entry
}

export function parseJSON(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    throw refusal('its body is not JSON')
  }
}
