/*
 * Takes one listing off Depop with a DELETE that names a single product id, which the item must
 * already hold. changeListing sends it with two helpers: isAccepted judges the answer, and
 * explainRefusal puts a refusal into words.
 */
import { TralixError } from '#/core/errors/TralixError'
import type { DelistArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { assertListingFound } from '#/marketplaces/requests/assertUrlError'
import { changeListing } from '#/marketplaces/requests/changeListing'
import { commonFailure, type Refusal } from '#/marketplaces/requests/refusals'
import { requireListedID } from '#/marketplaces/shared/requireListedID'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { depopApi, getAuthToken } from './depopApi'
import type { DepopExtras } from './getUser'
import { isAccepted, readError } from './wire/requests'

export async function delist({ item, cookies }: DelistArgs<DepopExtras>): Promise<void> {
  await changeListing(
    depopApi(getAuthToken(cookies)),
    { method: 'DELETE', url: DEPOP.delistUrl, data: { productIds: [requireListedID(item, 'depop')] } },
    { result: isAccepted, refusal: explainRefusal },
  )
}

function explainRefusal(response: Refusal): TralixError | undefined {
  // Its result is not used, so it can only end the reading by throwing. What it lets through is
  // tried as a common failure first and as Depop's own message last.
  assertListingFound(response)
  const common = commonFailure('depop', { response })
  if (common) return common
  const { message } = readError(response.data)
  return message ? new TralixError(message, {}, { status: response.status }) : undefined
}
