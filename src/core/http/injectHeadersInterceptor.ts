import { Logger } from '#/core/context/Logger'
import { getExtraHeaders } from './extraHeaders'
import type { RequestInterceptor } from './withTokenFactory'

/** Adds the registered headers that the request does not set itself. */
export const injectHeadersInterceptor: RequestInterceptor = (request) => {
  for (const [key, value] of Object.entries(getExtraHeaders())) {
    if (request.headers.get(key)) {
      Logger().debug(`Header ${key} already exists in the request, skipping...`, { key, value })
    } else {
      request.headers.set(key, value, true)
    }
  }
  return request
}
