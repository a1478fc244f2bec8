import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import { commonFailure, endsSession, type Refusal, refusalOf } from '#/marketplaces/requests/refusals'
import { vestiaireSession } from './vestiaireSession'
import { readErrorDetail } from './wire/answers'

export const loggedOut = () => new MarketplaceUserNotLoggedInError({ marketplace: 'vestiaire' })

export const explainLoggedOut = (answer?: Refusal) =>
  endsSession(answer, vestiaireSession.urls.login) ? loggedOut() : undefined

type Wording = {
  /** From the reason that Vestiaire gives. */
  refused?(detail: string): TralixError
  /** For a failure without a reason. */
  failed?(cause: unknown): TralixError
}

const asItStands = (detail: string) => new TralixError(detail)

const notSent = (cause: unknown) => TralixError.fromError(cause, errorMessagesDict.networkError)

/** The body of a request that Vestiaire has accepted; anything else is thrown in the seller's words. */
export async function checkAnswer<Body>(
  request: Promise<Body>,
  { refused = asItStands, failed = notSent }: Wording = {},
): Promise<Body> {
  const body = await request.catch((error: unknown) => {
    if (error instanceof TralixError) throw error
    const answer = refusalOf(error)

    const detail = readErrorDetail(answer?.data)
    throw (
      explainLoggedOut(answer) ??
      commonFailure('vestiaire', error) ??
      (detail ? refused(detail) : failed(error))
    )
  })
  // The second API may send its errors under the status 200.
  const detail = readErrorDetail(body)
  if (detail) throw refused(detail)
  return body
}
