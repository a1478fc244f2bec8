/*
 * Puts axios in front of `sendToSite`: defaults, interceptors and body transforms stay with axios,
 * while the adapter here does the sending. It turns the axios config into a `SiteRequest` and the
 * site's answer back into an axios response. Responses and errors carry a small new `config`,
 * because the given one holds the body and the session's headers.
 */
import axios, {
  AxiosError,
  AxiosHeaders,
  type AxiosResponse,
  type CreateAxiosDefaults,
  type InternalAxiosRequestConfig,
} from 'axios'
import { isArrayBuffer } from 'es-toolkit/predicate'
import { splitSetCookies } from '#/core/cookies/cookieText'
import type { SiteRequest } from './SiteRequest'
import { type RedirectRules, sendToSite } from './sendToSite'
import { withoutSession } from './withoutSession'

declare module 'axios' {
  interface AxiosRequestConfig extends Pick<RedirectRules, 'onlyToNextPage'> {}
}

/**
 * A plain HTTP client for a marketplace's site; it resolves with the whole answer, Set-Cookie included.
 * `maxRedirects: 0` makes a redirect a failure. No failure holds anything of the session, nor what was sent.
 */
export function createSiteClient(defaults?: CreateAxiosDefaults) {
  return axios.create({ ...defaults, adapter })
}

async function adapter(given: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  const request = toSiteRequest(given)
  const config = {
    method: given.method,
    url: request.url.split('?')[0],
    headers: new AxiosHeaders(withoutSession(request.headers)),
  }
  // An error from here has no `response`; by that `getCookeWebRequest` tells it from an answered
  // failure.
  const answer = await sendToSite(request, given).catch((error: unknown) => {
    throw Object.assign(new AxiosError('Network Error', AxiosError.ERR_NETWORK, config), { cause: error })
  })
  const { status, statusText, headers, body, url, isRedirected } = answer
  const response: AxiosResponse = {
    status,
    statusText,
    config,
    headers: new AxiosHeaders({ ...headers, 'set-cookie': splitSetCookies(headers['set-cookie']) }),
    data: given.responseType === 'arraybuffer' ? body.buffer : new TextDecoder().decode(body),
    request: { responseURL: url.split('?')[0], isRedirected },
  }
  if (!given.validateStatus || given.validateStatus(status)) return response

  const code = status < 500 ? AxiosError.ERR_BAD_REQUEST : AxiosError.ERR_BAD_RESPONSE
  // The answer's own headers are filtered too, since a failure may arrive with a Set-Cookie.
  const failed = { ...response, headers: new AxiosHeaders(withoutSession(headers)) }
  throw new AxiosError(`Request failed with status code ${status}`, code, config, failed.request, failed)
}

function toSiteRequest(config: InternalAxiosRequestConfig): SiteRequest {
  const headers = Object.entries(config.headers.toJSON(true)).map(([name, value]) => [name, String(value)])
  // Without a timeout, which axios gives as 0, the signal stays undefined and `sendToSite` applies
  // its own `timeLimit`.
  return {
    url: axios.getUri(config),
    method: config.method ?? 'GET',
    headers: Object.fromEntries(headers),
    body: toBody(config.data ?? undefined),
    signal: config.timeout ? AbortSignal.timeout(config.timeout) : undefined,
  }
}

/**
 * The default transforms of axios run before the adapter, so an object arrives here as JSON text.
 * A `FormData` arrives unchanged and is rejected before anything is sent.
 */
function toBody(data: unknown): SiteRequest['body'] {
  if (data === undefined || typeof data === 'string') return data
  if (isArrayBuffer(data)) return new Uint8Array(data)
  throw new TypeError('The body of a marketplace request must be JSON, a form, a text or bytes')
}
