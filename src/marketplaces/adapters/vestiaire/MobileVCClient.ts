import type { AxiosRequestConfig } from 'axios'
import { parseCookies } from '#/core/cookies/cookieText'
import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { VESTIAIRE } from '#/model/marketplaces/constants/vestiaire'
import { checkAnswer } from './checkAnswer'
import { getCredentials } from './getCredentials'

export type VCClient = Awaited<ReturnType<typeof MobileVCClient>>

export const AS_SCRIPT = { 'x-requested-with': 'XMLHttpRequest' }

/** Speaks to Vestiaire's two APIs as its own pages do. Each use makes its own, and so checks the session first. */
export async function MobileVCClient(sendRequest: SendRequest, authToken = '') {
  const credentials = await getCredentials(sendRequest)

  /** The first API has one address, and the operation in `m`. */
  const v1 = (m: string, params: object = {}): AxiosRequestConfig => ({
    url: VESTIAIRE.apiUrl.v1,
    headers: { ...AS_SCRIPT, 'content-type': 'application/x-www-form-urlencoded' },
    params: { ...credentials.v1, m, ...params },
  })

  return {
    authToken,
    credentials,
    /** The answer is not checked yet. */
    sendRequest,
    ask: (request: AxiosRequestConfig) => checkAnswer(sendRequest(request)),
    v1,
    v2: (path: string) => ({
      url: VESTIAIRE.apiUrl.v2 + path,
      headers: { __session: authToken },
      params: credentials.v2,
    }),
    /** Of what the submit page sends to the second API. */
    depositHeaders: {
      ...credentials.headers,
      Origin: VESTIAIRE.baseUrl,
      Referer: VESTIAIRE.submitAnItem,
      __session: authToken,
    },
  }
}

export const pageRequest = (session: SessionArgs) => sessionRequest(session, { Origin: VESTIAIRE.baseUrl })

export const clientFor = (session: SessionArgs) =>
  MobileVCClient(pageRequest(session), parseCookies(session.cookies)[VESTIAIRE.authToken])
