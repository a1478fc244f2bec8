/*
 * Sends a single HTTP or HTTPS request with Node's own client and returns the status, headers and
 * whole body as plain values. A failed connection or an abort rejects the promise, so callers have
 * to handle that.
 */
import { request as httpRequest, type IncomingMessage } from 'node:http'
import { request as httpsRequest } from 'node:https'
import { buffer } from 'node:stream/consumers'

export type SiteCall = {
  url: string
  method: string
  headers: Record<string, string>
  body?: string | Uint8Array
  signal?: AbortSignal
}

/** One request, with exactly these headers and no redirect followed. Node.js does not resolve `*.localhost`. */
export async function requestSite({ url, method, headers, body, signal }: SiteCall) {
  const target = new URL(url)
  const send = target.protocol === 'https:' ? httpsRequest : httpRequest
  const options = {
    method,
    signal,
    agent: false,
    hostname: target.hostname.endsWith('.localhost') ? '127.0.0.1' : target.hostname,
    headers: {
      ...headers,
      host: target.host,
      'accept-encoding': 'identity',
      ...(body !== undefined && { 'content-length': Buffer.byteLength(body) }),
    },
  }
  // This resolves once the headers have arrived; the body is read further down.
  const response = await new Promise<IncomingMessage>((resolve, reject) => {
    send(target.href, options, resolve).on('error', reject).end(body)
  })
  // `headersDistinct` holds a list of values for each name, so a header sent twice with "a" and
  // "b" becomes "a, b".
  const joinedHeaders = Object.entries(response.headersDistinct).map(
    ([name, values = []]) => [name, values.join(', ')] as const,
  )
  return {
    status: response.statusCode ?? 0,
    statusText: response.statusMessage ?? '',
    headers: Object.fromEntries(joinedHeaders),
    body: new Uint8Array(await buffer(response)),
  }
}
