import axios, { type AxiosInstance } from 'axios'
import { injectHeadersInterceptor } from '#/core/http/injectHeadersInterceptor'
import { injectRegionInterceptor } from '#/core/http/injectRegionInterceptor'
import { WEB_API_BASE_URL } from '#/core/settings/buildSettings'

/** A client of the search engine. The key alone limits its hits to one seller; it sends no ID token. */
export function getESClient(apiKey: string): AxiosInstance {
  const client = axios.create({
    baseURL: `${WEB_API_BASE_URL}/api/elasticsearch`,
    headers: { Authorization: `ApiKey ${apiKey}` },
  })
  client.interceptors.request.use(injectRegionInterceptor)
  client.interceptors.request.use(injectHeadersInterceptor)
  return client
}
