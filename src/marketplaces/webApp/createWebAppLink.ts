import type { AxiosInstance } from 'axios'
import { getLocalUserCountryCode } from '#/core/session/localSession'
import { TRALIX_WEBAPP_HOST } from '#/core/settings/webApp'

/** A page of the web app, or its flow that connects a marketplace and then opens `callback`. */
type Destination = { redirect: `/${string}` } | { marketplace: string; callback: string }

/** An address that signs the seller in at the web app. It serves once and holds a token: never log or show it. */
export async function createWebAppLink(apiClient: AxiosInstance, destination: Destination): Promise<string> {
  const { data } = await apiClient.post<{ token?: string; userId?: string }>('/api/user/token')
  const country = getLocalUserCountryCode()
  const values = { pfc: country, __trx_pfc: country, ...destination, token: data.token, userID: data.userId }
  const query = Object.entries(values).flatMap(([key, value]) =>
    value === undefined ? [] : `${key}=${encodeURIComponent(value)}`,
  )
  return `${TRALIX_WEBAPP_HOST}/connect?${query.join('&')}`
}
