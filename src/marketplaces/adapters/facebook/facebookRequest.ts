import type { AxiosRequestConfig } from 'axios'
import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { FACEBOOK } from '#/model/marketplaces/constants/facebook'
import { FacebookPageTokenMissing } from './errors'
import { readPageToken } from './wire/pageToken'
import type { Payload } from './wire/queries'

type RootRequestBody = { fb_dtsg: string }

// Nothing here follows a redirect: it says that the session is over, and would carry the token along.

/** The session's request function and a fresh page token. A token serves one request and is never kept. */
export async function initializeFacebookServiceDeps(session: SessionArgs) {
  const sendRequest = sessionRequest(session, {
    'sec-fetch-site': 'none',
    Origin: FACEBOOK.baseUrl,
    Referer: FACEBOOK.createUrl,
  })
  const page = await sendRequest<string>({ url: FACEBOOK.createUrl, responseType: 'text', maxRedirects: 0 })
  const fb_dtsg = readPageToken(page)
  if (!fb_dtsg) throw new FacebookPageTokenMissing()
  return { sendRequest, rootRequestBody: { fb_dtsg } }
}

export function graphQlRequest(
  payload: Payload,
  rootRequestBody: RootRequestBody,
  headers?: Record<string, string>,
): AxiosRequestConfig {
  return {
    method: 'POST',
    url: FACEBOOK.graphQlUrl,
    maxRedirects: 0,
    data: new URLSearchParams({ ...payload, ...rootRequestBody }).toString(),
    headers: {
      'Content-Type': 'application/x-www-form-urlencoded',
      'x-fb-friendly-name': payload.fb_api_req_friendly_name,
      accept: '*/*',
      ...headers,
    },
  }
}

/** One attempt of a query: the page for its token, then the form. The answer comes unchecked. */
export async function postQuery(session: SessionArgs, payload: Payload, headers?: Record<string, string>) {
  const { sendRequest, rootRequestBody } = await initializeFacebookServiceDeps(session)
  return sendRequest(graphQlRequest(payload, rootRequestBody, headers))
}
