/*
 * Answers one search body from a snapshot. The query is evaluated to a mark per row, the sorted
 * rows are filtered by those marks, and the requested page is cut from what remains. Total and
 * aggregations use all matching rows, not just the page. Highlighting reads the word map that was
 * handed to the query's evaluation, so the evaluation has to run first.
 */
import { array, boolean, number } from 'yup'
import { aggregate } from './aggregations'
import { type Evaluation, evaluate } from './clauses'
import { anyRecord, parameters, refusal } from './readRequest'
import type { Snapshot } from './Snapshot'
import { sortedRows } from './sortedRows'
import { markWords } from './words'

const WINDOW = 10_000
const EVERYTHING = { bool: {} }

const BODY = parameters({
  query: anyRecord,
  sort: array(),
  aggs: anyRecord,
  from: number().integer().min(0),
  size: number().integer().min(0),
  highlight: parameters({ fields: anyRecord.required() }).optional(),
  track_total_hits: boolean(),
})

/** A field is always highlighted whole. */
const HIGHLIGHT = parameters({ number_of_fragments: number().oneOf([0]) })

/** Answers one body in the search engine's language, or refuses it with 400. */
export function search(body: unknown, snapshot: Snapshot) {
  const { query = EVERYTHING, sort = [], aggs, from = 0, size = 10, highlight } = BODY.validateSync(body)
  // From 9,990 with size 10 still passes; from 9,991 is refused.
  if (from + size > WINDOW) throw refusal(`"from" and "size" reach beyond ${WINDOW} hits`)
  for (const settings of Object.values(highlight?.fields ?? {})) HIGHLIGHT.validateSync(settings)

  const evaluation: Evaluation = { snapshot, foundWords: new Map() }
  const matches = evaluate(query, evaluation)
  const rows = sortedRows(sort, snapshot).filter((row) => matches[row])
  const hits = rows.slice(from, from + size).map((row) => ({
    _source: snapshot.documents[row],
    highlight: highlightOf(row, Object.keys(highlight?.fields ?? {}), evaluation),
  }))
  return {
    hits: { total: { value: rows.length }, hits },
    aggregations: aggs && aggregate(aggs, snapshot, rows),
  }
}

function highlightOf(row: number, fields: string[], { snapshot, foundWords }: Evaluation) {
  const entries = fields.flatMap((field) => {
    const words = foundWords.get(field)
    // Of a field with several values, only those that contain a found word are returned, since
    // markWords gives undefined for the others.
    const marked =
      words && snapshot.values(field)[row]?.flatMap((text) => markWords(String(text), words) ?? [])
    return marked?.length ? [[field, marked] as const] : []
  })
  return entries.length > 0 ? Object.fromEntries(entries) : undefined
}
