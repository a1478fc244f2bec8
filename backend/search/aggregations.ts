/*
 * Sums up the hits of a search. For each named request, aggregate takes the kind of aggregation
 * from what is left beside `aggs` and calls its handler with a scope. Handlers that form buckets
 * pass the rows of each to `inner`, which calls aggregate again for the nested requests. Rows are
 * row numbers of the snapshot, so they index its columns directly.
 */
import { mapValues } from 'es-toolkit/object'
import { number, string } from 'yup'
import { isRecord } from '#/model/storedValues'
import { evaluate } from './clauses'
import { dateHistogram } from './dateHistogram'
import { anyRecord, known, onlyEntry, parameters, refusal } from './readRequest'
import { addPosting, type Postings, type Snapshot, type Value } from './Snapshot'
import { scriptValues } from './scripts'
import { compareValues } from './sortedRows'

interface Scope {
  snapshot: Snapshot
  /** The hits to sum up. */
  rows: number[]
  /** The answers of the aggregations inside this one, for the rows of one bucket. */
  inner(rows: number[]): object
}

const TERMS = parameters({
  field: string(),
  script: anyRecord,
  size: number().integer().min(1),
  min_doc_count: number().integer().min(1),
  execution_hint: string(),
})

const METRIC = parameters({ field: string().required(), missing: number() })

/** `missing` stands in for the value of a document that has none. */
function sumUp(given: unknown, { snapshot, rows }: Scope) {
  const { field, missing } = METRIC.validateSync(given)
  const column = snapshot.numbers(field)
  const standIn = missing === undefined ? [] : [missing]
  let [sum, count] = [0, 0]
  for (const row of rows) {
    // Each value of a list counts by itself. With `missing` 0, documents holding [4, 6], nothing
    // and [5] give a sum of 15 and a count of 4; without it the count is 3.
    for (const value of column[row]?.length ? column[row] : standIn) {
      sum += value
      count++
    }
  }
  return { sum, count }
}

/** One more kind of aggregation is one more entry. */
const AGGREGATIONS: Record<string, (given: unknown, scope: Scope) => object> = {
  terms(given, { snapshot, rows, inner }) {
    const { field, script, size = 10, min_doc_count = 1 } = TERMS.validateSync(given)
    const column = field ? snapshot.values(field) : scriptValues(script, snapshot)

    const rowsByKey: Postings<Value> = new Map()
    // A document with two keys lands in two buckets, so the counts can add up to more than the
    // hits.
    for (const row of rows) {
      for (const key of column[row] ?? []) addPosting(rowsByKey, key, row)
    }
    // Nested aggregations run after the cut, so only for the buckets that are answered. Equal
    // counts are put in order by compareValues before it.
    const buckets = [...rowsByKey]
      .filter(([, held]) => held.length >= min_doc_count)
      .sort(([keyA, a], [keyB, b]) => b.length - a.length || compareValues(keyA, keyB))
      .slice(0, size)
      .map(([key, held]) => ({ key, doc_count: held.length, ...inner(held) }))
    return { buckets }
  },

  date_histogram(given, { snapshot, rows, inner }) {
    const buckets = dateHistogram(given, snapshot, rows).map(({ held, ...keys }) => ({
      ...keys,
      doc_count: held.length,
      ...inner(held),
    }))
    return { buckets }
  },

  filter(given, { snapshot, rows, inner }) {
    // A map of its own keeps words found here apart from those that the query highlights.
    const matches = evaluate(given, { snapshot, foundWords: new Map() })
    const held = rows.filter((row) => matches[row])
    return { doc_count: held.length, ...inner(held) }
  },

  sum: (given, scope) => ({ value: sumUp(given, scope).sum }),

  avg(given, scope) {
    const { sum, count } = sumUp(given, scope)
    // Without values the division would be 0 / 0, which is NaN.
    return { value: count > 0 ? sum / count : null }
  },

  value_count: (given, scope) => ({ value: sumUp(given, scope).count }),
}

/** Answers each aggregation under the name that it was asked by. */
export function aggregate(requests: unknown, snapshot: Snapshot, rows: number[]): object {
  // Absent `aggs` count as an empty record, which ends the recursion.
  return mapValues(anyRecord.validateSync(requests) ?? {}, (request, name) => {
    if (!isRecord(request)) throw refusal(`"${name}" is no aggregation`)
    const { aggs, ...own } = request
    const [kind, given] = onlyEntry(own)
    const inner = (bucket: number[]) => aggregate(aggs, snapshot, bucket)
    // Also without a bucket, an unknown aggregation inside is refused.
    inner([])
    return known(AGGREGATIONS, kind, 'aggregation')(given, { snapshot, rows, inner })
  })
}
