import type { AxiosResponse } from 'axios'
import { omitBy } from 'es-toolkit/object'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'

type Headers = Record<string, unknown>

export type FailedResponse = {
  status: number
  statusText: string
  data: unknown
  headers: Headers
  config: { url?: string; method?: string; headers: Headers }
  request?: { responseURL?: string }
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

/** Errors end up in logs, so the copy holds nothing of the session, nor the body that was sent. */
export function toFailedResponse({ config, headers, ...answer }: AxiosResponse): FailedResponse {
  const { url, method } = config
  return {
    ...answer,
    headers: withoutSecrets(headers),
    config: { url, method, headers: withoutSecrets(config.headers) },
  }
}

function withoutSecrets(headers: object): Headers {
  return omitBy<Headers>({ ...headers }, (_, name) => /cookie|authorization|token|csrf/i.test(name))
}
