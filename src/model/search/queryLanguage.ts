// The part of the search engine's language that the app speaks, and of its answers that the app reads.

type Scalar = string | number | boolean
type OneOrMore<Value> = Value | Value[]

export type SortOrder = 'asc' | 'desc'

type Script = { source: string; lang: 'painless' }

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
  | { range: Record<string, { gte: string | number; lte?: string | number }> }

export type SortEntry =
  Record<string, { order: SortOrder }> | { _script: { type: 'number'; script: Script; order: SortOrder } }

type Terms = ({ field: string } | { script: Script }) & {
  size: number
  min_doc_count?: number
  execution_hint?: 'map'
}

export type CalendarInterval = 'hour' | 'day' | 'month'

/** Makes a bucket's `key_as_string` the time on the zone's clock, and lets the bounds be ISO texts. */
export const dateHistogramFormat = "yyyy-MM-dd'T'HH:mm:ss||date_optional_time"

type DateHistogram = {
  field: string
  calendar_interval: CalendarInterval
  time_zone: string
  format: typeof dateHistogramFormat
  /** Every interval between the two gets a bucket, also an empty one. */
  extended_bounds: { min: string; max: string }
}

/** `missing` is what a document without the field counts as. */
type Measured = { field: string; missing?: number }

export type Aggregation =
  | (({ terms: Terms } | { date_histogram: DateHistogram } | { filter: Clause }) & {
      aggs?: Record<string, Aggregation>
    })
  | { sum: Measured }
  | { avg: Measured }
  | { value_count: Measured }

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

export type DateBuckets<Inner> = { buckets: ({ key_as_string: string } & Inner)[] }

/** The average of no documents is null. */
export type Metric = { value: number | null }

export type SearchHit<Source> = {
  _source: Source
  /** By field: its text, with the matches between `<em>` and `</em>`. */
  highlight?: Record<string, string[] | undefined>
}

export type SearchAnswer<Source, Aggregations> = {
  hits: { total: { value: number }; hits?: SearchHit<Source>[] }
  aggregations?: Partial<Aggregations>
}

/** In the order of the searches. One that failed has an `error` in place of its answer, under status 200. */
export type MultiSearchAnswer<Aggregations> = {
  responses: { aggregations?: Partial<Aggregations>; error?: unknown }[]
}
