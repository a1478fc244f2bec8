/*
 * Asks Grailed for the account behind a session and turns the answer into a connected account. The
 * request goes through grailedRequest with the page headers, readUser reduces the body to the
 * needed values, and the seller's default shipping costs travel along as extras for later
 * operations.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import type { ConnectedAccount, SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import { toSessionError } from './explainFailure'
import { grailedRequest } from './grailedRequest'
import { PAGE_HEADERS } from './wire/requests'
import { readUser } from './wire/user'

export type GrailedExtras = { defaultShippings?: unknown }

export async function getUser(
  { logger }: MarketplaceHandlerContext,
  session: SessionArgs,
): Promise<ConnectedAccount<GrailedExtras>> {
  const send = grailedRequest(session, PAGE_HEADERS)
  // A failed request ends in toSessionError, so a missing account below means an answer that
  // readUser could not read.
  const account = readUser(await send({ url: GRAILED.getUserURL() }).catch(toSessionError))
  if (!account) throw new MarketplaceUserNotLoggedInError({ marketplace: 'grailed' })

  const { user, isBanned, defaultShippings } = account
  logger.extend('getUser').debug('Grailed - getUser response', user)
  // A banned account is still readable, so it needs its own check after the log-in check.
  if (isBanned) throw new TralixError(errorMessagesDict.errors.userBanned)
  return { user, extras: { defaultShippings } }
}
