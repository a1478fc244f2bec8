import axios, {
  AxiosError,
  AxiosHeaders,
  type AxiosResponse,
  type CreateAxiosDefaults,
  type InternalAxiosRequestConfig,
} from 'axios'
import { splitSetCookies } from '#/core/cookies/cookieText'
import type { SiteRequest } from './SiteRequest'
import { sendToSite } from './sendToSite'

/**
 * A plain HTTP client for a marketplace's site; it resolves with the whole answer, Set-Cookie included.
 * `maxRedirects: 0` makes a redirect a failure. Multipart bodies go through `uploadImageFetch`.
 */
export function createSiteClient(defaults?: CreateAxiosDefaults) {
  return axios.create({ ...defaults, adapter })
}

async function adapter(config: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  const answer = await sendToSite(toSiteRequest(config), config.maxRedirects).catch((error: unknown) => {
    throw Object.assign(new AxiosError('Network Error', AxiosError.ERR_NETWORK, config), { cause: error })
  })
  const { status, statusText, headers, body, url } = answer
  const response: AxiosResponse = {
    status,
    statusText,
    config,
    headers: new AxiosHeaders({ ...headers, 'set-cookie': splitSetCookies(headers['set-cookie']) }),
    data: config.responseType === 'arraybuffer' ? body.buffer : new TextDecoder().decode(body),
    request: { responseURL: url },
  }
  if (!config.validateStatus || config.validateStatus(status)) return response

  const code = status < 500 ? AxiosError.ERR_BAD_REQUEST : AxiosError.ERR_BAD_RESPONSE
  throw new AxiosError(`Request failed with status code ${status}`, code, config, response.request, response)
}

function toSiteRequest(config: InternalAxiosRequestConfig): SiteRequest {
  const body: unknown = config.data ?? undefined
  if (body !== undefined && typeof body !== 'string') {
    throw new TypeError('The body of a marketplace request must be JSON, a form or a text')
  }
  const headers = Object.entries(config.headers.toJSON(true)).map(([name, value]) => [name, String(value)])
  return {
    url: axios.getUri(config),
    method: config.method ?? 'GET',
    headers: Object.fromEntries(headers),
    body,
    signal: config.timeout ? AbortSignal.timeout(config.timeout) : undefined,
  }
}
