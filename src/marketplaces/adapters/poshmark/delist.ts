import type { DelistArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { MarketplaceNoAnswerError, orNoAnswer } from '#/marketplaces/requests/orNoAnswer'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { requireListedID } from '#/marketplaces/shared/requireListedID'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { isRecord } from '#/model/storedValues'
import { checkAnswer } from './checkAnswer'
import type { PoshmarkExtras } from './fetchAccount'
import { poshmarkWriter } from './poshmarkWriter'

/** A post that is already gone counts as taken down. */
export async function delist(args: DelistArgs<PoshmarkExtras>): Promise<void> {
  const postId = requireListedID(args.item, 'poshmark')
  const { send } = await poshmarkWriter(sessionRequest(args), args.extras.csrf)
  const url = POSHMARK.updateListingUrl(encodeURIComponent(postId))
  // After a redirect, "not found" would be said of another page.
  const request = send({ method: 'DELETE', url, maxRedirects: 0 })
  const answer = await checkAnswer(orNoAnswer(request), { ifMissing: {} })
  if (answer !== '' && !isRecord(answer)) throw new MarketplaceNoAnswerError()
}
