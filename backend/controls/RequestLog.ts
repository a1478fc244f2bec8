import { omit } from 'es-toolkit/object'
import type { HonoRequest } from 'hono'
import { parseQuery, type Query } from '../webApi/parseQuery'

interface LoggedRequest {
  method: string
  /** Without a slash at its end. */
  path: string
  query: Query
  /** By names in lower case; those with secrets are left out. */
  headers: Record<string, string>
  /** A JSON body as its value, newline-delimited JSON as text; any other is left out, as is a relayed session. */
  body?: unknown
}

const KEPT_PER_SELLER = 500
const MERCARI_RELAY = '/api/marketplaces/mercari/'

/** The latest requests of each seller to the web API, oldest first. */
export class RequestLog {
  private readonly bySeller = new Map<string, LoggedRequest[]>()

  async add(uid: string, request: HonoRequest): Promise<void> {
    const logged = {
      method: request.method,
      path: request.path,
      query: parseQuery(new URL(request.url).searchParams),
      headers: omit(request.header(), ['authorization', 'cookie', 'x-mercari-cookie']),
      body: request.path.startsWith(MERCARI_RELAY) ? undefined : await readBody(request),
    }
    this.bySeller.set(uid, [...this.of(uid), logged].slice(-KEPT_PER_SELLER))
  }

  of(uid: string): LoggedRequest[] {
    return this.bySeller.get(uid) ?? []
  }
}

async function readBody(request: HonoRequest): Promise<unknown> {
  const type = request.header('Content-Type')
  if (type?.includes('ndjson')) return request.text()
  return type?.includes('json') ? request.json().catch(() => undefined) : undefined
}
