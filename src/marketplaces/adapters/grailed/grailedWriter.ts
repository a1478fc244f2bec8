/*
 * Prepares the request function for Grailed's writes. It first asks for the listing page, lays
 * that page's cookies over those of the session, and takes the CSRF token from the result.
 */
import { applySetCookies, parseCookies } from '#/core/cookies/cookieText'
import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { createSiteClient } from '#/marketplaces/requests/createSiteClient'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { redirectsTo } from '#/marketplaces/requests/refusals'
import { sessionHeaders } from '#/marketplaces/requests/sessionRequest'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import { toGrailedApiError } from './explainFailure'
import { connectionExpired, grailedRequest } from './grailedRequest'
import { grailedSession } from './grailedSession'
import { PAGE_HEADERS, writeHeaders } from './wire/requests'

/** The request function for what changes something. Its fresh cookies and CSRF token serve one operation. */
export async function grailedWriter(session: SessionArgs): Promise<SendRequest> {
  // Fresh cookies go on top of the stored ones, and the token is read after the merge, so that the
  // cookie and the X-CSRF-Token header of a write carry the same value.
  const cookies = applySetCookies(session.cookies, await getFreshCookies(session))
  const csrfToken = parseCookies(cookies)[GRAILED.cookieCsrfName] ?? ''
  return grailedRequest({ cookies, userAgent: session.userAgent }, writeHeaders(csrfToken))
}

/** The Set-Cookie lines of the page on which a seller lists. */
async function getFreshCookies(session: SessionArgs): Promise<string[]> {
  const { status, data, headers, request } = await createSiteClient()
    .head(GRAILED.createUrl, { headers: { ...PAGE_HEADERS, ...sessionHeaders(session) } })
    .catch(toGrailedApiError)
  // The final address shows whether the request ended on the log-in page. This check precedes the
  // reading of cookies, since cookies set by the log-in page would otherwise pass for fresh ones.
  const arrival = { status, data, location: request.responseURL }
  if (redirectsTo(arrival, grailedSession.urls.login)) throw connectionExpired()

  // Without new cookies there is no fresh token to write with, so the operation stops here.
  const lines = headers['set-cookie'] ?? []
  return lines.length > 0 ? lines : unreadable('grailed', 'create page')
}
