import { mapKeys, omit, pick } from 'es-toolkit/object'
import { isEqual } from 'es-toolkit/predicate'
import { Logger } from '#/core/context/Logger'
import { applySetCookies, splitSetCookies } from '#/core/cookies/cookieText'
import type { SiteRequest, SiteResponse } from './SiteRequest'
import { sessionOwnerOf } from './sessionOwnerOf'
import { timeLimit } from './timeLimit'
import { transport } from './transport'
import { withoutSession } from './withoutSession'

const MAX_REDIRECTS = 10
const REDIRECT_STATUSES = [301, 302, 303, 307, 308]

/** All that a stranger gets to see after a redirect: any other header may hold a token. */
const HARMLESS_HEADERS = ['accept', 'accept-language', 'content-type', 'user-agent']

export type RedirectRules = {
  maxRedirects?: number
  /** Follows only what leads by GET to a page of the same site, so that nothing is sent twice. */
  onlyToNextPage?: boolean
}

/**
 * Sends a request and follows its redirects, whatever the final status.
 * A marketplace's session goes to that marketplace's own addresses and to no other.
 */
export async function sendToSite(
  request: SiteRequest,
  { maxRedirects = MAX_REDIRECTS, onlyToNextPage }: RedirectRules = {},
): Promise<SiteResponse & { url: string; isRedirected: boolean }> {
  let hop = withoutStraySession({
    ...request,
    method: request.method.toUpperCase(),
    headers: mapKeys(request.headers, (_, name) => name.toLowerCase()),
    signal: request.signal ?? timeLimit(),
  })
  for (let redirects = 0; ; redirects++) {
    const response = await transport(hop)
    const { location } = response.headers
    const isRedirect = location && REDIRECT_STATUSES.includes(response.status) && redirects < maxRedirects
    const next = isRedirect && redirected(hop, response, new URL(location, hop.url).href)
    if (!next || !mayFollow(hop, next, onlyToNextPage)) {
      return { ...response, url: hop.url, isRedirected: redirects > 0 }
    }
    hop = next
  }
}

/** The "Origin" header, where there is one, tells whose session the request was made for. */
function withoutStraySession(request: SiteRequest): SiteRequest {
  const owner = sessionOwnerOf(request.url)
  const sender = sessionOwnerOf(request.headers.origin ?? '') ?? owner
  if (owner && owner === sender) return request

  const headers = withoutSession(request.headers)
  if (!isEqual(headers, request.headers)) {
    Logger().warn('Session withheld from a foreign address', { url: request.url.split('?')[0] })
  }
  return { ...request, headers }
}

function mayFollow(from: SiteRequest, to: SiteRequest, onlyToNextPage = false): boolean {
  const owner = sessionOwnerOf(from.url)
  const leavesHome = owner !== undefined && owner !== sessionOwnerOf(to.url)
  if (onlyToNextPage) return to.method === 'GET' && !leavesHome
  // A form may hold a token.
  return !leavesHome || to.body === undefined
}

function redirected(request: SiteRequest, response: SiteResponse, url: string): SiteRequest {
  const owner = sessionOwnerOf(request.url)
  const staysHome = owner !== undefined && owner === sessionOwnerOf(url)
  const headers = staysHome
    ? withRenewedCookies(request.headers, response)
    : pick(request.headers, HARMLESS_HEADERS)

  const becomesGet =
    response.status === 303 ? request.method !== 'HEAD' : response.status < 303 && request.method === 'POST'
  if (!becomesGet) return { ...request, url, headers }
  return { url, method: 'GET', headers: omit(headers, ['content-type']), signal: request.signal }
}

/** Sites hand the outcome of a posted form to the next page in the session cookie. */
function withRenewedCookies(headers: SiteRequest['headers'], response: SiteResponse) {
  if (!headers.cookie) return headers
  const cookie = applySetCookies(headers.cookie, splitSetCookies(response.headers['set-cookie']))
  return { ...headers, cookie }
}
