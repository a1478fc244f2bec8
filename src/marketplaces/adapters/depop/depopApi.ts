import type { AxiosRequestConfig } from 'axios'
import { parseCookies } from '#/core/cookies/cookieText'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import { getCookeWebRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { commonFailure, endsSession, refusalOf } from '#/marketplaces/requests/refusals'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { depopSession } from './depopSession'
import { withDepopHeaders } from './wire/requests'

/** The value of the "authorization" header. */
export function getAuthToken(cookies = ''): string {
  const token = parseCookies(cookies)[DEPOP.authToken]
  if (!token) throw new TralixError(errorMessagesDict.marketplace.notLogin)
  return `Bearer ${token}`
}

export type DepopApi = (request: AxiosRequestConfig) => Promise<unknown>

/**
 * The request function of Depop's web API, which knows the seller by her token and needs no cookie.
 * It says when the session is over, and leaves every other failure as it is.
 */
export function depopApi(token?: string): DepopApi {
  const send = getCookeWebRequest()
  return (request) => {
    // A write that followed a redirect would take the log-in page for its answer.
    const redirects = (request.method ?? 'GET') === 'GET' ? {} : { maxRedirects: 0 }
    return send(withDepopHeaders({ ...request, ...redirects }, token)).catch((error: unknown) => {
      const isSignedOut = token && endsSession(refusalOf(error), depopSession.urls.login)
      throw isSignedOut ? new MarketplaceUserNotLoggedInError({ marketplace: 'depop' }) : error
    })
  }
}

/** Ends a look-up: a lost connection, a rate limit and a challenge page get the seller's words. */
export function failLookup(error: unknown): never {
  throw commonFailure('depop', error) ?? error
}
