import type { AxiosInstance } from 'axios'
import { APIClient } from '#/core/context/APIClient'
import { persistentCookiesFactory } from '#/marketplaces/connections/cookies/persistentCookiesFactory'
import { sessionHeaders } from '#/marketplaces/requests/sessionRequest'
import { mercariSession } from '../mercariSession'
import { guardPageOf } from '../wire/guardPages'
import type { MercariCaller } from './MercariCaller'

// The one place where a Mercari session leaves for another address: our own web API, which asks Mercari for us.
const RELAY = '/api/marketplaces/mercari'

type RelayedRequest = {
  method: string
  url: string
  headers: Record<string, string>
  params?: object
  data?: object
}

/** A guard page turns a request away before Mercari reads it, so sending it again repeats nothing. */
export function shouldRelay({ flags }: MercariCaller, error: unknown): boolean {
  const page = guardPageOf(error)
  const hasFallback = Boolean(flags.MERCARI_LIST_FALLBACK_TAB || flags.MERCARI_FALLBACK_SERVER)
  return page === 'challenge' || (page === 'botProtection' && hasFallback)
}

export async function relayRequest(
  { apiClient = APIClient(), sendRequest, userAgent, logger }: MercariCaller,
  { method, headers, ...request }: RelayedRequest,
): Promise<unknown> {
  const cookies =
    sendRequest?.cookies ?? (await persistentCookiesFactory({ ...mercariSession, logger }).getCookies())
  const body = {
    ...request,
    headers: { ...headers, ...sessionHeaders({ cookies: cookies ?? '', userAgent }) },
  }
  return (await apiClient.post(`${RELAY}/${method.toLowerCase()}`, body)).data
}

export async function relayNotifications(
  apiClient: AxiosInstance,
  cookies: string,
  cursor?: string,
): Promise<unknown> {
  const request = { params: { cursor: cursor || undefined }, headers: { 'X-Mercari-Cookie': cookies } }
  return (await apiClient.get(`${RELAY}/notifications`, request)).data
}
