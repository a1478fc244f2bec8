import { omitBy } from 'es-toolkit/object'

const SESSION_HEADER = /cookie|authorization|token|[cx]srf|session/i

/** The headers that a stranger, an error or a log may see. */
export function withoutSession<Value>(headers: Record<string, Value>): Record<string, Value> {
  return omitBy(headers, (_, name) => SESSION_HEADER.test(name)) as Record<string, Value>
}
