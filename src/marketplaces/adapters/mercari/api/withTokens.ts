import { delay } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { refusalOf } from '#/marketplaces/requests/refusals'
import { hasResult, type MercariAnswer, requestedUserAction, wantsFreshTokens } from '../wire/graphQL'
import { apiHeaders } from '../wire/session'
import { currentSession, forgetTokens } from './mercariUserService'

const MAX_REPEATS = 2
const REPEAT_AFTER_MS = 5000

/**
 * Sends with the session's tokens, and again with fresh ones while Mercari turns the request away for them.
 * Only a plain refusal is repeated: never a request without an answer, nor one that had a result.
 */
export async function withTokens(
  sendRequest: SendRequest,
  send: (headers: Record<string, string>) => Promise<MercariAnswer>,
): Promise<MercariAnswer> {
  for (let repeats = 0; ; repeats++) {
    const { tokens } = await currentSession(sendRequest)
    const answer = await send(apiHeaders(tokens)).catch((error: unknown) => {
      if (refusalOf(error)?.status === 401) forgetTokens()
      throw error
    })
    if (hasResult(answer) || !wantsFreshTokens(answer)) return answer

    const action = requestedUserAction(answer)
    const { userActions } = errorMessagesDict.mercari
    if (action) throw new TralixError(`${userActions[action]} ${userActions.endingMessage}`)

    if (repeats < MAX_REPEATS) await delay(REPEAT_AFTER_MS)
    forgetTokens()
    if (repeats === MAX_REPEATS) return answer
  }
}
