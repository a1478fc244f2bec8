import { type AxiosRequestConfig, isAxiosError } from 'axios'
import { createSiteClient } from './createSiteClient'
import { TralixWebRequestError } from './TralixWebRequestError'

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
      throw isAxiosError(error) && error.response ? new TralixWebRequestError(error.response) : error
    }
  }
  return Object.assign(send, { cookies: cookie })
}
