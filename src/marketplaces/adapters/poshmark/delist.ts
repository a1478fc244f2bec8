import type { DelistArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { changeListing } from '#/marketplaces/requests/changeListing'
import { isEmptyOrRecord } from '#/marketplaces/requests/readAnswer'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { requireListedID } from '#/marketplaces/shared/requireListedID'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { explainRefusal, saysNotFound } from './checkAnswer'
import type { PoshmarkExtras } from './getUser'
import { poshmarkWriter } from './poshmarkWriter'
import { readErrorRecord } from './wire/requests'

class PostGoneError extends Error {}

/** A post that is already gone counts as taken down. */
export async function delist(args: DelistArgs<PoshmarkExtras>): Promise<void> {
  const postId = requireListedID(args.item, 'poshmark')
  const { send } = await poshmarkWriter(sessionRequest(args), args.extras.csrf)
  const url = POSHMARK.updateListingUrl(encodeURIComponent(postId))
  await changeListing(
    send,
    { method: 'DELETE', url },
    {
      result: (body) => isEmptyOrRecord(body) && !readErrorRecord(body),
      refusal: (answer) => (saysNotFound(answer) ? new PostGoneError() : explainRefusal(answer)),
    },
  ).catch((error: unknown) => {
    if (!(error instanceof PostGoneError)) throw error
  })
}
