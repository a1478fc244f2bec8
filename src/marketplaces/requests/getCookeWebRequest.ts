import { type AxiosRequestConfig, isAxiosError } from 'axios'
import { getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import { stringify } from '#/core/errors/stringify'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { NotConnectedError } from '#/marketplaces/errors'
import { createSiteClient } from './createSiteClient'
import { TralixWebRequestError, toFailedResponse } from './TralixWebRequestError'

/** Resolves with the answer's body. */
export type SendRequest = {
  <Body = unknown>(config: AxiosRequestConfig): Promise<Body>
  /** The cookie text, where the function was made for one session. */
  readonly cookies?: string
}

/** A request function for one session. A failure without an answer stays the HTTP client's own error. */
export function getCookeWebRequest(
  cookie?: string,
  headers: AxiosRequestConfig['headers'] = {},
): SendRequest {
  const client = createSiteClient({ headers: { ...headers, ...(cookie && { cookie }) } })
  const send: SendRequest = async (config) => {
    try {
      return (await client.request(config)).data
    } catch (error) {
      throw toRequestError(error)
    }
  }
  return Object.assign(send, { cookies: cookie })
}

function toRequestError(error: unknown) {
  if (!isAxiosError(error) || !error.response) return error
  const failure = new TralixWebRequestError(toFailedResponse(error.response))
  if (failure.status === 401 && failure.config.url?.startsWith(`${marketplaceOrigins.grailed}/api`)) {
    return new NotConnectedError(getMarketplaceConnectionExpiredError('grailed'), {
      originalError: stringify(failure.response),
    })
  }
  return failure
}
