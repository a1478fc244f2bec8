import { mapValues } from 'es-toolkit'
import set from 'es-toolkit/compat/set'
import type { HonoRequest } from 'hono'

interface GraphQLRequest {
  operationName?: string
  variables?: unknown
  extensions?: unknown
}

/** From the address, from a JSON body, or from a multipart one whose files take their places in the variables. */
export async function readGraphQLRequest(request: HonoRequest): Promise<GraphQLRequest> {
  if (request.method === 'GET') {
    const { operationName, ...records } = request.query()
    return { ...mapValues(records, (text) => JSON.parse(text)), operationName }
  }
  if (!request.header('content-type')?.startsWith('multipart/')) return request.json()

  const parts = await request.parseBody()
  const operations = JSON.parse(String(parts.operations))
  const places: Record<string, string[]> = JSON.parse(String(parts.map))
  for (const [part, paths] of Object.entries(places)) {
    for (const path of paths) set(operations, path, parts[part])
  }
  return operations
}
