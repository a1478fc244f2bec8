/*
 * Deletes a Grailed listing through changeListing, which receives a writer for this connection,
 * the request and two readers of the answer: one recognises success, the other explains a refusal.
 */
import type { DelistArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { assertListingFound } from '#/marketplaces/requests/assertUrlError'
import { changeListing } from '#/marketplaces/requests/changeListing'
import type { Refusal } from '#/marketplaces/requests/refusals'
import { requireListedID } from '#/marketplaces/shared/requireListedID'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import { explainRefusal } from './explainFailure'
import type { GrailedExtras } from './getUser'
import { grailedWriter } from './grailedWriter'
import { DELETION_BODY } from './wire/listing'
import { isAccepted } from './wire/requests'

export async function delist(args: DelistArgs<GrailedExtras>): Promise<void> {
  // The identifier is encoded, so a character such as a slash stays within its part of the URL.
  const url = GRAILED.getDelistUrl(encodeURIComponent(requireListedID(args.item, 'grailed')))
  await changeListing(
    await grailedWriter(args),
    { method: 'DELETE', url, data: DELETION_BODY },
    { result: isAccepted, refusal: explainKept },
  )
}

function explainKept(answer: Refusal) {
  // Goes first, so that its error for the listing takes precedence over Grailed's own message.
  assertListingFound(answer)
  return explainRefusal(answer)
}
