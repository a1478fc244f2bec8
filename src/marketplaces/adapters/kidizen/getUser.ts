/*
 * Finds the seller of a Kidizen session by reading the profile page, which is HTML and not an API
 * answer. The same page supplies the CSRF token that delist needs, so each call yields both or
 * throws.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import type { ConnectedAccount, SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { commonFailure, refusalOf } from '#/marketplaces/requests/refusals'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { KIDIZEN } from '#/model/marketplaces/constants/kidizen'
import { explainLoggedOut } from './errors'
import { readProfilePage } from './wire/pages'

export type KidizenExtras = { csrf?: string }

/** The seller of a session, and a fresh CSRF token. */
export async function getUser(
  { logger }: MarketplaceHandlerContext,
  session: SessionArgs,
): Promise<ConnectedAccount<Required<KidizenExtras>>> {
  const page = await sessionRequest(session)<string>({
    url: KIDIZEN.profileUrl,
    headers: { Origin: KIDIZEN.baseUrl, Referer: KIDIZEN.profileUrl },
    responseType: 'text',
  }).catch((error: unknown) => {
    // The most specific explanation comes first: a 401, then the failures common to marketplaces,
    // then the error as it was.
    throw explainLoggedOut(refusalOf(error)) ?? commonFailure('kidizen', error) ?? error
  })

  const { csrf, id, username, email } = readProfilePage(page || unreadable('kidizen', 'profile page'))
  logger.extend('getUser').debug('Kidizen - getUser - user', { id, username, email })
  // All four values are needed. A page with an id but no token goes on to the next check, while a
  // page that names no seller, even if it has a token, counts as not logged in.
  if (id && username && email && csrf) return { user: { id, username, email }, extras: { csrf } }
  // A page that names the seller at all has changed; her session is not over.
  if (id || username || email) throw new TralixError(errorMessagesDict.errors.userLoggedOut)
  throw new MarketplaceUserNotLoggedInError({})
}
