import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { ConnectedAccount, SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { loggedOut } from './checkAnswer'
import { clientFor } from './MobileVCClient'
import { readOutcome, readSessionStatus } from './wire/answers'

export type VestiaireExtras = { authToken?: string }

export async function getUser(session: SessionArgs): Promise<ConnectedAccount<VestiaireExtras>> {
  const { ask, v1, authToken } = await clientFor(session)
  const answer = await ask(v1('getSessionStatus'))

  const status = readOutcome(answer)?.refusal ? undefined : readSessionStatus(answer)
  if (status?.isLoggedOut) throw loggedOut()
  if (!status?.id) throw new TralixError(errorMessagesDict.errors.unexpectedUserConnectionData)
  const { id, email = id, username } = status
  return { user: { id, email, ...(username && { username }) }, extras: { authToken } }
}
