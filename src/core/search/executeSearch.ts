/*
 * Posts one query or several to a search index through the client it is given, and returns the
 * body of the answer alone. A failed request rejects to the caller.
 */
import type { AxiosInstance, AxiosRequestConfig } from 'axios'
import { elasticAnalyticsIndexName } from './searchIndexes'

type Limits = Pick<AxiosRequestConfig, 'timeout'>

export async function executeSearch<Answer>(
  client: AxiosInstance,
  query: object,
  index = elasticAnalyticsIndexName,
  limits?: Limits,
): Promise<Answer> {
  const { data } = await client.post<Answer>(`/${index}/_search`, query, limits)
  return data
}

/** `lines` holds a header (an empty record) and a query in turn. */
export async function executeMultiSearch<Answer>(
  client: AxiosInstance,
  lines: object[],
  index = elasticAnalyticsIndexName,
  limits?: Limits,
): Promise<Answer> {
  // Each line ends in a line break, the last one too, as the multi-search format demands.
  const body = lines.map((line) => `${JSON.stringify(line)}\n`).join('')
  const headers = { 'Content-Type': 'application/x-ndjson' }
  // Written out because the body is already a string, which axios would not label as JSON lines.
  const { data } = await client.post<Answer>(`/${index}/_msearch`, body, { ...limits, headers })
  return data
}
