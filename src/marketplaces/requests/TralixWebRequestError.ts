/*
 * Carries the response of a failed site request as an error, with getters that pass its parts
 * through. Code may thus read `status` on the error itself, or `response.status` as `refusalOf`
 * and `assertUrlError` do.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'

type Headers = Record<string, unknown>

type FailedResponse = {
  status: number
  statusText: string
  data: unknown
  headers: Headers
  config: { url?: string; method?: string; headers: Headers }
  /**
   * `changeListing` reads `isRedirected` to keep a refusal by the next page from counting as a
   * refusal of the request itself.
   */
  request?: { responseURL?: string; isRedirected?: boolean }
}

/** A marketplace answered with a failure. Adapters read `status` and `data` to learn which. */
export class TralixWebRequestError extends Error {
  constructor(readonly response: FailedResponse) {
    super(errorMessagesDict.networkError)
  }

  get config() {
    return this.response.config
  }
  get data() {
    return this.response.data
  }
  get headers() {
    return this.response.headers
  }
  get status() {
    return this.response.status
  }
  get statusText() {
    return this.response.statusText
  }
  get request() {
    return this.response.request
  }
}
