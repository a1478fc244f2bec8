/*
 * Turns a request for documents into a Selection, which a one-time read and a listener can both
 * use. Names or a query are resolved to paths once, with the access check, and the candidates are
 * read afresh on each call. Evaluation then happens in pick, which for queries filters, cuts at
 * the cursors, sorts and limits. Candidates include deleted documents so that a listener can
 * report them, hence pick has to drop those.
 */
import { compareValues } from '../compareValues'
import { collectionOf, type StoredDocument } from '../DocumentStore'
import { getField, parseFieldPath } from '../fieldPaths'
import type { Value } from '../values'
import type { Caller } from './Caller'
import { type FieldReference, type Filter, passes } from './filters'

interface Cursor {
  values: Value[]
  before?: boolean
}

export interface StructuredQuery {
  from: [{ collectionId: string; allDescendants?: boolean }]
  where?: Filter
  orderBy?: { field: FieldReference; direction?: 'ASCENDING' | 'DESCENDING' }[]
  startAt?: Cursor
  endAt?: Cursor
  limit?: number
}

/** The documents that a read asks for. Making one checks the caller's right to them. */
export interface Selection {
  /** Whether a write to this path can change the result. */
  covers(path: string): boolean
  /** The documents at all such paths, deleted ones too. */
  candidates(): StoredDocument[]
  pick(candidates: StoredDocument[]): StoredDocument[]
}

export function selectByName(caller: Caller, names: string[]): Selection {
  const paths = names.map((name) => caller.pathToRead(name))
  return {
    covers: (path) => paths.includes(path),
    // A path with no record at all yields an empty list, which flatMap drops.
    candidates: () => paths.flatMap((path) => caller.store.read(path) ?? []),
    pick: (candidates) => candidates.filter(({ fields }) => fields),
  }
}

export function selectByQuery(caller: Caller, parent: string, query: StructuredQuery): Selection {
  const [{ collectionId, allDescendants }] = query.from
  const pick = (candidates: StoredDocument[]) => runQuery(caller, query, candidates)
  if (allDescendants) {
    // The right to the ancestor stands for the right to everything below it.
    const ancestor = caller.pathToRead(parent)
    const covers = (path: string) =>
      path.startsWith(`${ancestor}/`) && path.split('/').at(-2) === collectionId
    return {
      covers,
      candidates: () => caller.store.readBelow(ancestor).filter(({ path }) => covers(path)),
      pick,
    }
  }
  const collection = caller.pathToRead(`${parent}/${collectionId}`)
  return {
    covers: (path) => collectionOf(path) === collection,
    candidates: () => caller.store.readCollection(collection),
    pick,
  }
}

function runQuery(caller: Caller, query: StructuredQuery, candidates: StoredDocument[]): StoredDocument[] {
  const { where, orderBy = [], startAt, endAt, limit } = query

  /** A cursor may name fewer values than the order has fields. */
  function comparePositions(a: Value[], b: Value[]): number {
    for (const [index, { direction }] of orderBy.entries()) {
      const [left, right] = [a[index], b[index]]
      // A value that the cursor lacks counts as equal, so a cursor of one value ties with all
      // positions that share it.
      const order = left && right ? compareValues(left, right) : 0
      if (order !== 0) return direction === 'DESCENDING' ? -order : order
    }
    return 0
  }

  function isPast(cursor: Cursor, position: Value[]): boolean {
    const order = comparePositions(position, cursor.values)
    // With before, the cursor lies ahead of equal positions. For 1, 2, 3 and a cursor at 2,
    // startAt then keeps 2 and 3 and endAt keeps only 1; without it they keep 3, and 1 and 2.
    return cursor.before ? order >= 0 : order > 0
  }

  // The limit must come after the sort, or it would keep arbitrary documents. Without a limit
  // slice keeps them all, and ties stay in candidate order because the sort is stable.
  return candidates
    .flatMap((document) => {
      const read = ({ fieldPath }: FieldReference) =>
        fieldPath === '__name__'
          ? { referenceValue: caller.nameOf(document.path) }
          : getField(document.fields, parseFieldPath(fieldPath))
      // A missing field leaves the position shorter than orderBy, and the length check below then
      // drops the document.
      const position = orderBy.flatMap(({ field }) => read(field) ?? [])
      const fits = document.fields && position.length === orderBy.length && (!where || passes(where, read))
      return fits ? { document, position } : []
    })
    .filter(({ position }) => (!startAt || isPast(startAt, position)) && !(endAt && isPast(endAt, position)))
    .sort((a, b) => comparePositions(a.position, b.position))
    .slice(0, limit)
    .map(({ document }) => document)
}
