import { compact } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { commonFailure, endsSession, type Refusal, refusalOf } from '#/marketplaces/requests/refusals'
import { lookUp } from '#/model/lookUp'
import { VintedSessionExpiredError } from './VintedSessionExpiredError'
import { vintedSession } from './vintedSession'
import { readError } from './wire/answers'

const messages = errorMessagesDict.vinted

const TWO_FACTOR_CODE = 131

const BY_MESSAGE_CODE = {
  entity_2fa_required: messages.twoFactorAuthentication,
  access_denied: messages.accessDenied,
  rate_limit_exceeded: messages.rateLimitExceeded,
}

/** Throws a failed request in the seller's words, where there are any. */
export function handleRequestErrors(error: unknown): never {
  const answer = refusalOf(error)
  throw (
    (answer && (explainOutage(answer) ?? explainRefusal(answer))) ?? commonFailure('vinted', error) ?? error
  )
}

export function explainOutage({ status, data }: Refusal): TralixError | undefined {
  const isOutage = status === 520 && typeof data === 'string' && data.includes('Cloudflare')
  return isOutage ? new TralixError(messages.cloudFlare) : undefined
}

/** The refusals that are about the account, whatever was asked. */
export function explainAccountRefusal(answer: Refusal): TralixError | undefined {
  const body = readError(answer.data)
  const code = body?.code === TWO_FACTOR_CODE ? 'entity_2fa_required' : body?.message_code
  const message = lookUp(BY_MESSAGE_CODE, code)
  if (message) return new TralixError(message)

  const isSessionOver =
    code === 'invalid_authentication_token' || endsSession(answer, vintedSession.urls.login)
  return isSessionOver ? new VintedSessionExpiredError(body) : undefined
}

function explainRefusal(answer: Refusal): TralixError | undefined {
  const { errors, message } = readError(answer.data) ?? {}
  const ownWords = compact(errors?.map(({ value }) => value) ?? []).join(', ')
  // A request that went well has a `message` too.
  const text = ownWords || (answer.status >= 400 && message)
  return explainAccountRefusal(answer) ?? (text ? new TralixError(text) : undefined)
}

/** For the request that creates or deletes. What a failing server says does not show that it has done nothing. */
export const explainChangeRefusal = (answer: Refusal) =>
  answer.status < 500 ? explainRefusal(answer) : explainAccountRefusal(answer)
