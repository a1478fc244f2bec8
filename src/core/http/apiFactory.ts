import type { AxiosInstance } from 'axios'
import { WEB_API_BASE_URL } from '#/core/settings/buildSettings'
import { injectHeadersInterceptor } from './injectHeadersInterceptor'
import { injectTokenInterceptor } from './injectTokenInterceptor'
import { serializeQuery } from './serializeQuery'
import { withTokenFactory } from './withTokenFactory'

/** A web API client. It holds nothing of a seller, so it serves before and after a sign-in alike. */
export function apiFactory(): AxiosInstance {
  return withTokenFactory(
    WEB_API_BASE_URL,
    [injectTokenInterceptor, injectHeadersInterceptor],
    false,
    serializeQuery,
  )
}
