/*
 * Deletes a Kidizen listing by posting the form that the site itself would send. A profile request
 * first supplies a fresh CSRF token, then changeListing sends the form and judges the answer
 * through saysDeleted and refusal.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { DelistArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { assertUrlError } from '#/marketplaces/requests/assertUrlError'
import { changeListing } from '#/marketplaces/requests/changeListing'
import type { Refusal } from '#/marketplaces/requests/refusals'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { requireListedID } from '#/marketplaces/shared/requireListedID'
import { KIDIZEN } from '#/model/marketplaces/constants/kidizen'
import { explainLoggedOut } from './errors'
import { getUser, type KidizenExtras } from './getUser'
import { saysDeleted } from './wire/pages'

const messages = errorMessagesDict.delist

export async function delist(
  context: MarketplaceHandlerContext,
  args: DelistArgs<KidizenExtras>,
): Promise<void> {
  const listedID = requireListedID(args.item, 'kidizen', messages.notListed)
  // The stored token only shows that the account has one; the token sent below is the fresh one
  // from getUser.
  if (!args.extras.csrf) throw new TralixError(messages.noCsrfToken)
  const { extras } = await getUser(context, args)

  // The request is a POST whose _method field asks for a deletion. A stored "items/123" is cut to
  // "123" before it is encoded into the address.
  await changeListing(
    sessionRequest(args),
    {
      method: 'POST',
      // Older listings hold "items/" before the identifier.
      url: KIDIZEN.createListingUrl(encodeURIComponent(listedID.replace(/^items\//, ''))),
      responseType: 'text',
      parts: [
        { name: 'authenticity_token', data: extras.csrf },
        { name: '_method', data: 'delete' },
      ],
    },
    { result: saysDeleted, refusal, readsNextPage: true },
  )
}

/**
 * A 401 means logged out, and other 4xx answers, such as 403 or 404, count as unauthorized. A 429
 * or a 5xx yields undefined, since neither says that this listing was refused.
 */
function refusal(answer: Refusal): Error | undefined {
  assertUrlError({ response: answer })
  const { status } = answer
  const isRefused = status >= 400 && status < 500 && status !== 429
  return (
    explainLoggedOut(answer) ??
    (isRefused ? new TralixError(errorMessagesDict.kidizen.unauthorized) : undefined)
  )
}
