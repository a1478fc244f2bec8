import { getRenewedLocalToken } from '#/core/session/localSession'
import { injectRegionInterceptor } from './injectRegionInterceptor'
import type { RequestInterceptor } from './withTokenFactory'

/** Adds the ID token and the region that are in force as the request leaves. */
export const injectTokenInterceptor: RequestInterceptor = async (request) => {
  const token = await getRenewedLocalToken()
  if (token) request.headers.set('Authorization', `Bearer ${token}`, true)
  return injectRegionInterceptor(request)
}
