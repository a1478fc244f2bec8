import type { AxiosRequestConfig } from 'axios'
import { getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { NotConnectedError } from '#/marketplaces/errors'
import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { refusalOf } from '#/marketplaces/requests/refusals'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'

const API = `${marketplaceOrigins.grailed}/api`

/** The session's request function. A 401 of Grailed's API means that the session is over. */
export function grailedRequest(session: SessionArgs): SendRequest {
  const send = sessionRequest(session)
  return <Body>(config: AxiosRequestConfig) =>
    send<Body>(config).catch((error: unknown) => {
      if (refusalOf(error)?.status !== 401 || !config.url?.startsWith(API)) throw error
      throw new NotConnectedError(getMarketplaceConnectionExpiredError('grailed'), { marketplace: 'grailed' })
    })
}
