/*
 * Marks a request with a header whose name, not its value, carries the region: 'eu' gives
 * `X-Trx-UHS-eu: true`. Without a region the object is empty and no header is set.
 */
import { getLocalUserRegionId } from '#/core/session/localSession'
import type { RequestInterceptor } from './withTokenFactory'

type Region = string | null | undefined

export function createRegionHeader(region: Region | (() => Region)): Record<string, string> {
  const regionId = typeof region === 'function' ? region() : region
  return regionId ? { [`X-Trx-UHS-${regionId}`]: 'true' } : {}
}

/** Routes the request to the region that holds the seller's data. */
export const injectRegionInterceptor: RequestInterceptor = (request) => {
  request.headers.set(createRegionHeader(getLocalUserRegionId), true)
  return request
}
