// The part of the search engine's language that the app speaks, and of its answers that the app reads.

type Scalar = string | number | boolean
type OneOrMore<Value> = Value | Value[]

export type SortOrder = 'asc' | 'desc'

export type Script = { source: string; lang: 'painless' }

type WordMatch = { query: string; fuzziness: number; max_expansions: number; operator: 'and' }

export type Clause =
  | {
      bool: {
        must?: OneOrMore<Clause>
        must_not?: OneOrMore<Clause>
        should?: OneOrMore<Clause>
        minimum_should_match?: number
      }
    }
  | { match: Record<string, Scalar | WordMatch> }
  | { multi_match: { query: string; slop: number; type: 'best_fields'; fields: string[]; operator: 'and' } }
  | { prefix: Record<string, { value: string }> }
  | { term: Record<string, Scalar> }
  | { terms: Record<string, readonly Scalar[]> }
  | { exists: { field: string } }
  | { range: Record<string, { gte: string; lte: string }> }

export type SortEntry =
  Record<string, { order: SortOrder }> | { _script: { type: 'number'; script: Script; order: SortOrder } }

export type Aggregation = {
  terms: ({ field: string } | { script: Script }) & {
    size: number
    min_doc_count?: number
    execution_hint?: 'map'
  }
  aggs?: Record<string, Aggregation>
}

export type SearchBody = {
  sort?: SortEntry[]
  aggs?: Record<string, Aggregation>
  size?: number
  from?: number
  query?: Clause
  highlight?: { fields: Record<string, { number_of_fragments: number }> }
  track_total_hits?: boolean
}

export type Buckets<Inner = unknown> = { buckets: ({ key: string; doc_count: number } & Inner)[] }

export type SearchHit<Source> = {
  _source: Source
  /** By field: its text, with the matches between `<em>` and `</em>`. */
  highlight?: Record<string, string[] | undefined>
}

export type SearchAnswer<Source, Aggregations> = {
  hits: { total: { value: number }; hits?: SearchHit<Source>[] }
  aggregations?: Partial<Aggregations>
}
