import type { AxiosRequestConfig } from 'axios'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { checkAnswer } from './checkAnswer'
import { getUser } from './getUser'
import { readId, siteHeaders, VERSION_PARAMS } from './wire/requests'

/** Sends the requests that change something, which need the session's CSRF token. */
export type PoshmarkWriter = {
  headers: Record<string, string>
  /** The answer is not checked yet. */
  send(config: AxiosRequestConfig): Promise<unknown>
}

/** Without a known token it reads one, and so fails when the session is over. */
export async function poshmarkWriter(sendRequest: SendRequest, csrf?: string): Promise<PoshmarkWriter> {
  const headers = siteHeaders(csrf || (await getUser(sendRequest)).extras.csrf)
  return { headers, send: (config) => sendRequest({ params: VERSION_PARAMS, headers, ...config }) }
}

/** Gives the identifier of a new, empty post. */
export async function createDraft({ send }: PoshmarkWriter, userId = ''): Promise<string> {
  const postId = readId(
    await checkAnswer(send({ method: 'POST', url: POSHMARK.createListingIdUrl(userId), data: {} })),
  )
  if (!postId) throw new TralixError(errorMessagesDict.poshmark.listingId)
  return postId
}
