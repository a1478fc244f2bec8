import { parseCookies } from '#/core/cookies/cookieText'
import type { Connection } from '#/marketplaces/handler/MarketplaceHandler'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { getVintedUrls } from '#/model/marketplaces/constants/vinted'
import { getCsrfFromMeta, type VintedExtras } from './getUser'
import { handleRequestErrors } from './handleRequestErrors'

/** The way to the API of the account's country. */
export type VintedWriter = {
  urls: ReturnType<typeof getVintedUrls>
  /** What a POST must carry beside the session. */
  headers: Record<string, string>
  /** Follows no redirect: the API has none but to the log-in page. */
  send: SendRequest
}

/** Without a known CSRF token it reads one, for this writer alone. */
export async function vintedWriter(connection: Connection<VintedExtras>): Promise<VintedWriter> {
  const { csrf, countryCode } = connection.extras
  const urls = getVintedUrls(countryCode)
  const anonId = parseCookies(connection.cookies).anon_id
  const sendRequest = sessionRequest(connection, anonId ? { 'X-Anon-Id': anonId } : {})
  const token = csrf || (await getCsrfFromMeta(sendRequest, countryCode).catch(handleRequestErrors))
  return {
    urls,
    headers: { 'X-Csrf-Token': token, Origin: urls.baseUrl, Referer: urls.createUrl },
    send: (config) => sendRequest({ maxRedirects: 0, ...config }),
  }
}
