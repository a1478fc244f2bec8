import axios, { type AxiosInstance, type InternalAxiosRequestConfig } from 'axios'

export type RequestInterceptor = (
  request: InternalAxiosRequestConfig,
) => InternalAxiosRequestConfig | Promise<InternalAxiosRequestConfig>

const TIMEOUT_MS = 120_000

/** An HTTP client for the seller's back end. The interceptors run from the last to the first. */
export function withTokenFactory(
  baseURL: string,
  interceptors: RequestInterceptor[] = [],
  withCredentials = false,
  paramsSerializer?: (params: object) => string,
): AxiosInstance {
  const client = axios.create({ baseURL, timeout: TIMEOUT_MS, withCredentials, paramsSerializer })
  for (const interceptor of interceptors) client.interceptors.request.use(interceptor)
  return client
}
