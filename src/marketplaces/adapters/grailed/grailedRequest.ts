/*
 * Wraps the shared session request so that Grailed's sign of an ended session becomes one error,
 * connectionExpired. Other errors pass through unchanged, which lets callers translate them in
 * their own catch.
 */
import type { AxiosRequestConfig } from 'axios'
import { getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import { NotConnectedError } from '#/marketplaces/errors'
import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { endsSession, refusalOf } from '#/marketplaces/requests/refusals'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { grailedSession } from './grailedSession'

export const connectionExpired = () =>
  new NotConnectedError(getMarketplaceConnectionExpiredError('grailed'), { marketplace: 'grailed' })

/** The request function for Grailed's API. A 401, or the way to the log-in page, means that the session is over. */
export function grailedRequest(session: SessionArgs, headers?: Record<string, string>): SendRequest {
  const send = sessionRequest(session, headers)
  // With no redirects followed, a redirect to the log-in page comes back as a refusal whose target
  // can be compared. The spread comes last, so a caller's config can override this.
  return <Body>(config: AxiosRequestConfig) =>
    send<Body>({ maxRedirects: 0, ...config }).catch((error: unknown) => {
      throw endsSession(refusalOf(error), grailedSession.urls.login) ? connectionExpired() : error
    })
}
