/*
 * Applies a list of writes inside a single store commit and builds the answer to them. For each
 * write the caller's right to the path is checked first, then the precondition against the stored
 * document, and only then is anything put. An update passes through two stages: the mask decides
 * which fields are taken over, and the transforms then work on that outcome. Results stand in the
 * order of the writes, one for each.
 */
import { uniqWith } from 'es-toolkit/array'
import { RpcError } from '../../RpcError'
import { compareValues, includesValue } from '../compareValues'
import type { StoredDocument } from '../DocumentStore'
import { getField, parseFieldPath, withField } from '../fieldPaths'
import { formatTime, parseTime } from '../times'
import { type Fields, numberOf, toValue, type Value } from '../values'
import type { Caller } from './Caller'

interface Transform {
  fieldPath: string
  setToServerValue?: 'REQUEST_TIME'
  increment?: Value
  minimum?: Value
  maximum?: Value
  appendMissingElements?: { values?: Value[] }
  removeAllFromArray?: { values?: Value[] }
}

interface Update {
  update: { name: string; fields?: Fields }
  updateMask?: { fieldPaths?: string[] }
  updateTransforms?: Transform[]
}

interface Precondition {
  exists?: boolean
  updateTime?: string
}

/** `verify` guards a document that a transaction only read. */
export type Write = (Update | { delete: string } | { verify: string }) & { currentDocument?: Precondition }

/** All writes of one message, or none. */
export function commitWrites(caller: Caller, writes: Write[]) {
  return caller.store.commit((put, time) => {
    const commitTime = formatTime(time)
    const writeResults = writes.map((write) => {
      // Verifying needs only the right to read; deleting and updating need the right to write.
      const path =
        'verify' in write
          ? caller.pathToRead(write.verify)
          : caller.pathToWrite('delete' in write ? write.delete : write.update.name)
      const current = caller.store.read(path)
      assertPrecondition(write.currentDocument ?? {}, path, current)

      if ('delete' in write) put(path, undefined)
      // Deletes and verifies both end here with an empty result, which keeps writeResults aligned
      // with writes.
      if (!('update' in write)) return {}
      const { fields, transformResults } = applyUpdate(write, current?.fields ?? {}, commitTime)
      put(path, fields)
      return { updateTime: commitTime, transformResults }
    })
    return { commitTime, writeResults }
  })
}

function assertPrecondition({ exists, updateTime }: Precondition, path: string, current?: StoredDocument) {
  // A deleted document may still be stored, but without fields, so existence is judged by the
  // fields and not by the record.
  if (exists === true && !current?.fields) throw new RpcError('NOT_FOUND', `No document to update: ${path}`)
  if (exists === false && current?.fields) throw new RpcError('ALREADY_EXISTS', `Document exists: ${path}`)
  // With no stored document the right side is undefined, so an expected time fails here too.
  if (updateTime && parseTime(updateTime) !== current?.updated) {
    throw new RpcError('FAILED_PRECONDITION', `The document has changed: ${path}`)
  }
}

function applyUpdate({ update, updateMask, updateTransforms = [] }: Update, current: Fields, time: string) {
  // Without a mask the update replaces the whole document; with one, unnamed fields keep their
  // current values.
  let fields = updateMask ? current : (update.fields ?? {})
  for (const path of (updateMask?.fieldPaths ?? []).map(parseFieldPath)) {
    // A path in the mask that the update lacks is deleted: {a: 1, b: 2} updated with {a: 5} under
    // the mask a, b becomes {a: 5}.
    fields = withField(fields, path, getField(update.fields, path))
  }
  const transformResults: Value[] = []
  for (const transform of updateTransforms) {
    const path = parseFieldPath(transform.fieldPath)
    // Reads from the fields as changed so far, so two increments of one field add up.
    const value = transformed(getField(fields, path), transform, time)
    fields = withField(fields, path, value)
    // Array transforms answer with null in place of the resulting array, which keeps one result
    // for each transform.
    transformResults.push(value.arrayValue ? { nullValue: null } : value)
  }
  return { fields, transformResults }
}

function transformed(old: Value | undefined, transform: Transform, time: string): Value {
  const { increment, minimum, maximum, appendMissingElements, removeAllFromArray } = transform
  const number = numberOf(old)
  const list = old?.arrayValue?.values ?? []

  if (transform.setToServerValue) return { timestampValue: time }
  // A missing or non-numeric old value counts as 0, so incrementing a text by 5 gives 5.
  if (increment) return toValue((number ?? 0) + (numberOf(increment) ?? 0))
  // On a tie the old value stays. If it is missing or no number, the operand takes its place.
  if (minimum) return old && number !== undefined && compareValues(old, minimum) <= 0 ? old : minimum
  if (maximum) return old && number !== undefined && compareValues(old, maximum) >= 0 ? old : maximum
  if (appendMissingElements) {
    // Duplicates within the operand are dropped first, then those already in the list: [1, 2] with
    // [2, 3, 3] becomes [1, 2, 3]. Duplicates already in the old list stay.
    const added = uniqWith(appendMissingElements.values ?? [], (a, b) => compareValues(a, b) === 0)
    return { arrayValue: { values: [...list, ...added.filter((value) => !includesValue(list, value))] } }
  }
  // Removes each occurrence: [1, 2, 1] without [1] becomes [2].
  if (removeAllFromArray) {
    return {
      arrayValue: { values: list.filter((value) => !includesValue(removeAllFromArray.values, value)) },
    }
  }
  throw new RpcError('INVALID_ARGUMENT', `Unknown transform of ${transform.fieldPath}`)
}
