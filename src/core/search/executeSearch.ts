import type { AxiosInstance } from 'axios'
import { elasticAnalyticsIndexName } from './searchIndexes'

export async function executeSearch<Answer>(
  client: AxiosInstance,
  query: object,
  index = elasticAnalyticsIndexName,
): Promise<Answer> {
  const { data } = await client.post<Answer>(`/${index}/_search`, query)
  return data
}

/** `lines` holds a header (an empty record) and a query in turn. */
export async function executeMultiSearch<Answer>(
  client: AxiosInstance,
  lines: object[],
  index = elasticAnalyticsIndexName,
): Promise<Answer> {
  const body = lines.map((line) => `${JSON.stringify(line)}\n`).join('')
  const headers = { 'Content-Type': 'application/x-ndjson' }
  const { data } = await client.post<Answer>(`/${index}/_msearch`, body, { headers })
  return data
}
