import { isRecord } from '#/model/storedValues'
import { wordsOf } from './words'

export type Value = string | number | boolean

/** For each term, the rows that hold it. */
export type Postings<Term> = Map<Term, number[]>

/**
 * The documents of an index between two writes, known by their row numbers. What a query needs of a field is
 * worked out once and kept, so later queries look terms up instead of reading documents.
 */
export class Snapshot {
  private readonly kept = new Map<string, unknown>()

  constructor(readonly documents: readonly object[]) {}

  get size(): number {
    return this.documents.length
  }

  /** By row, all values under a dotted path, through any lists on the way. ".keyword" names the whole text. */
  values(field: string): Value[][] {
    return this.keep(`values ${field}`, () =>
      this.nodes(field).map((nodes) => nodes.filter((node): node is Value => !isRecord(node))),
    )
  }

  /** The rows that have a value under the path or, where it names a record, anywhere inside that. */
  rowsWith(field: string): number[] {
    return this.keep(`rows ${field}`, () =>
      this.nodes(field).flatMap((nodes, row) => (nodes.some(holdsValue) ? row : [])),
    )
  }

  /** The same, with dates as milliseconds. */
  numbers(field: string): number[][] {
    return this.keep(`numbers ${field}`, () => this.values(field).map((values) => values.map(asNumber)))
  }

  terms(field: string): Postings<Value> {
    return this.keep(`terms ${field}`, () => invert(this.values(field)))
  }

  words(field: string): Postings<string> {
    return this.keep(`words ${field}`, () =>
      invert(this.values(field).map((texts) => wordsOf(texts.join(' ')))),
    )
  }

  keep<Result>(key: string, workOut: () => Result): Result {
    if (!this.kept.has(key)) this.kept.set(key, workOut())
    return this.kept.get(key) as Result
  }

  private nodes(field: string): unknown[][] {
    const path = field.replace(/\.keyword$/, '').split('.')
    return this.documents.map((document) => nodesAt(document, path))
  }
}

export const asNumber = (value: Value) => (typeof value === 'string' ? Date.parse(value) : Number(value))

const holdsValue = (node: unknown): boolean =>
  node != null && (typeof node !== 'object' || Object.values(node).some(holdsValue))

function nodesAt(node: unknown, path: string[], depth = 0): unknown[] {
  if (Array.isArray(node)) return node.flatMap((entry) => nodesAt(entry, path, depth))
  const name = path[depth]
  if (name === undefined) return node == null ? [] : [node]
  return isRecord(node) && Object.hasOwn(node, name) ? nodesAt(node[name], path, depth + 1) : []
}

/** Rows arrive one after the other, so a row that holds a term twice is still counted once. */
export function addPosting<Term>(postings: Postings<Term>, term: Term, row: number): void {
  const rows = postings.get(term)
  if (!rows) postings.set(term, [row])
  else if (rows.at(-1) !== row) rows.push(row)
}

function invert<Term>(termsByRow: Term[][]): Postings<Term> {
  const postings: Postings<Term> = new Map()
  termsByRow.forEach((terms, row) => {
    for (const term of terms) addPosting(postings, term, row)
  })
  return postings
}
