import { uniq } from 'es-toolkit'
import { catchError, defer, EMPTY, from, map, mergeMap, type Observable, timer, toArray } from 'rxjs'
import type { EligibleItemsArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import {
  type EligibleItemsPage,
  validateEligibleItemsToOfferResponse,
} from '#/marketplaces/offers/eligibleItemToOffer'
import {
  describeLikes,
  groupByListedId,
  keepDueAnOffer,
  matchWithInventory,
  numberedMeta,
} from '#/marketplaces/offers/likeSteps'
import { mercariEnrichThrottle } from '#/marketplaces/offers/offerThrottles'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { VESTIAIRE } from '#/model/marketplaces/constants/vestiaire'
import type { VestiaireExtras } from './getUser'
import { offerClient } from './offerClient'
import { getProduct } from './productPage'
import { feedParams, readFeed, type VestiaireLike } from './wire/offers'

type Args = EligibleItemsArgs<VestiaireExtras>

type Liked = { listingId: string; likes: number; marketplacePrice: number }

export function getEligibleItemsToOffer(
  context: MarketplaceHandlerContext,
  { connection, nextPage }: Args,
): Observable<EligibleItemsPage> {
  const page = Number(nextPage) || 0
  return defer(() => fetchLikes(context, connection, page)).pipe(
    mergeMap(({ likes, hasMoreItems }) =>
      from(likes).pipe(
        groupByListedId(),
        map(toEntry),
        matchWithInventory(context, 'vestiaire'),
        keepDueAnOffer(context, 'vestiaire'),
        mergeMap((item) => asOnItsPage(connection, item), mercariEnrichThrottle.concurrency),
        toArray(),
        map((data) => ({ data, meta: numberedMeta(page, hasMoreItems, data.length) })),
      ),
    ),
    validateEligibleItemsToOfferResponse(),
  )
}

async function fetchLikes(
  { logger }: MarketplaceHandlerContext,
  connection: Args['connection'],
  page: number,
) {
  const { ask, v2 } = await offerClient(connection)
  const request = v2('notification-feed/v2')
  const answer = await ask({ ...request, params: { ...request.params, ...feedParams(page) } })
  const feed = readFeed(answer) ?? unreadable('vestiaire', 'notifications')
  if (feed.dropped > 0) logger.warn('Dropped unreadable Vestiaire likes', { page, count: feed.dropped })
  return feed
}

function toEntry(likes: VestiaireLike[]) {
  const entry = describeLikes('vestiaire', likes)
  return {
    ...entry,
    listingUrl: VESTIAIRE.createListingUrl(entry.listingId),
    offersTo: uniq(likes.map(({ buyerId }) => buyerId)).map((id) => ({ id, username: '' })),
  }
}

/** With the likes and the price of its page. A product whose page does not load gets no offer. */
function asOnItsPage<Item extends Liked>(connection: Args['connection'], item: Item): Observable<Item> {
  return timer(mercariEnrichThrottle.delay).pipe(
    mergeMap(() => getProduct(connection, item.listingId)),
    mergeMap((product) =>
      product
        ? [
            {
              ...item,
              likes: product.likes ?? item.likes,
              marketplacePrice: product.price ?? item.marketplacePrice,
            },
          ]
        : [],
    ),
    catchError(() => EMPTY),
  )
}
