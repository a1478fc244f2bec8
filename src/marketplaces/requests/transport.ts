import { fetch } from 'expo/fetch'
import { LOCAL_HOST } from '#/core/settings/localAddress'
import type { SiteRequest, Transport } from './SiteRequest'

// The phone's other HTTP clients follow redirects by themselves and would carry the cookies along.
export const transport: Transport = async (given) => {
  const { url, ...request } = withLocalSiteResolved(given)
  const response = await fetch(url, { ...request, redirect: 'manual', credentials: 'omit' })
  const headers: Record<string, string> = {}
  response.headers.forEach((_, name) => {
    headers[name.toLowerCase()] = response.headers.get(name) ?? ''
  })
  const { status, statusText } = response
  return { status, statusText, headers, body: new Uint8Array(await response.arrayBuffer()) }
}

/** Android does not resolve `*.localhost`. The local sites share one port and are told apart by "Host". */
function withLocalSiteResolved(request: SiteRequest): SiteRequest {
  const url = new URL(request.url)
  if (!url.hostname.endsWith('.localhost')) return request
  const headers = { ...request.headers, host: url.host }
  url.hostname = LOCAL_HOST
  return { ...request, url: url.href, headers }
}
