import { RpcError } from '../RpcError'
import type { DocumentStore } from './DocumentStore'
import { type FieldPath, withField } from './fieldPaths'
import { type Fields, fromFields, toFields, toValue } from './values'

export type DocumentData = Record<string, unknown>

/** As a value in `update`, removes the field. */
export const DELETE_FIELD = Symbol('delete field')

/** Values by dotted path or, for names with dots in them, pairs of a path's segments and a value. */
export type FieldUpdates = Record<string, unknown> | [FieldPath, unknown][]

export interface DocumentChange {
  path: string
  before?: DocumentData
  after?: DocumentData
}

/**
 * The documents of one region as plain records: a timestamp is a `Date`, `undefined` is left out.
 * Writes pass the rules of access by and reach the app's listeners. Paths read `users/{uid}/items/{id}`.
 */
export class Documents {
  constructor(readonly store: DocumentStore) {}

  get<Data = DocumentData>(path: string): Data | undefined {
    const fields = this.store.read(path)?.fields
    return fields && (fromFields(fields) as Data)
  }

  /** In the order of their ids. */
  list<Data = DocumentData>(collection: string): { id: string; data: Data }[] {
    return this.store
      .readCollection(collection)
      .flatMap(({ path, fields }) =>
        fields ? { id: path.slice(collection.length + 1), data: fromFields(fields) as Data } : [],
      )
  }

  set(path: string, data: object): void {
    this.write(path, () => toFields(data))
  }

  /** Creates the document if need be. Records are merged at every depth; lists are replaced whole. */
  merge(path: string, data: object): void {
    this.write(path, (fields = {}) => mergeFields(fields, toFields(data)))
  }

  /** Replaces the value at each path whole. Refuses a missing document with NOT_FOUND. */
  update(path: string, updates: FieldUpdates): void {
    const pairs = Array.isArray(updates)
      ? updates
      : Object.entries(updates).map(([dotted, value]) => [dotted.split('.'), value] as const)
    this.write(path, (fields) => {
      if (!fields) throw new RpcError('NOT_FOUND', `No document to update: ${path}`)
      let updated = fields
      for (const [fieldPath, value] of pairs) {
        if (value === undefined) continue
        updated = withField(updated, fieldPath, value === DELETE_FIELD ? undefined : toValue(value))
      }
      return updated
    })
  }

  delete(path: string): void {
    this.write(path, () => undefined)
  }

  /** All writes of `work`, to seller records too, or none. It must not wait for anything. */
  transaction<Result>(work: () => Result): Result {
    return this.store.database.transaction(work)
  }

  /** Hears of every commit, the app's included, before its author is answered. */
  onCommit(listener: (changes: DocumentChange[]) => void): () => void {
    return this.store.onCommit((changes) =>
      listener(
        changes.map(({ path, before, after }) => ({
          path,
          before: before && fromFields(before),
          after: after && fromFields(after),
        })),
      ),
    )
  }

  private write(path: string, change: (fields: Fields | undefined) => Fields | undefined) {
    assertDocumentPath(path)
    this.store.commit((put) => put(path, change(this.store.read(path)?.fields)))
  }
}

export function assertDocumentPath(path: string): void {
  const segments = path.split('/')
  if (segments.length % 2 !== 0 || segments.includes('')) {
    throw new RpcError('INVALID_ARGUMENT', `Not the path of a document: ${path}`)
  }
}

function mergeFields(fields: Fields, additions: Fields): Fields {
  const merged = Object.entries(additions).map(([name, value]) => {
    const [old, added] = [fields[name]?.mapValue?.fields, value.mapValue?.fields]
    return [name, old && added ? { mapValue: { fields: mergeFields(old, added) } } : value]
  })
  return { ...fields, ...Object.fromEntries(merged) }
}
