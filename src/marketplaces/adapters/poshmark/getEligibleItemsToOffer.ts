import { uniqBy } from 'es-toolkit'
import { concatMap, defer, from, map, mergeMap, type Observable, of, timer, toArray } from 'rxjs'
import { handleException } from '#/core/errors/handleException'
import type { EligibleItemsArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import {
  type EligibleItemsPage,
  validateEligibleItemsToOfferResponse,
} from '#/marketplaces/offers/eligibleItemToOffer'
import {
  cursorMeta,
  describeLikes,
  groupByListedId,
  keepDueAnOffer,
  matchWithInventory,
} from '#/marketplaces/offers/likeSteps'
import { mercariEnrichThrottle } from '#/marketplaces/offers/offerThrottles'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { checkAnswer } from './checkAnswer'
import type { PoshmarkExtras } from './getUser'
import { poshmarkWriter } from './poshmarkWriter'
import { likesFeedParams, type PoshmarkLike, postSearchBody, readLikesFeed, readPriceOf } from './wire/offers'
import { siteHeaders } from './wire/requests'

type Args = EligibleItemsArgs<PoshmarkExtras>

type Priced = { listingId: string; title: string; marketplacePrice: number; feedPrice?: number }

export function getEligibleItemsToOffer(
  context: MarketplaceHandlerContext,
  args: Args,
): Observable<EligibleItemsPage> {
  return defer(() => fetchLikes(args)).pipe(
    mergeMap(({ likes, cursor }) =>
      from(likes).pipe(
        groupByListedId(),
        map(toEntry),
        matchWithInventory(context, 'poshmark'),
        concatMap((item) => withPoshmarkPrice(args, item)),
        keepDueAnOffer(context, 'poshmark'),
        toArray(),
        map((data) => ({ data, meta: cursorMeta(cursor) })),
      ),
    ),
    validateEligibleItemsToOfferResponse(),
  )
}

async function fetchLikes({ connection, cursor }: Args) {
  const request = sessionRequest(connection)({
    url: POSHMARK.getEligibleItemsUrl(connection.user.id ?? ''),
    params: likesFeedParams(cursor),
    headers: siteHeaders(),
  })
  return readLikesFeed(await checkAnswer(request, { ifMissing: {} })) ?? unreadable('poshmark', 'likes')
}

function toEntry(likes: PoshmarkLike[]) {
  const entry = describeLikes('poshmark', likes)
  const offersTo = uniqBy(
    likes.map(({ liker }) => liker),
    ({ id }) => id,
  )
  return {
    ...entry,
    listingUrl: POSHMARK.createListingUrl(entry.listingId),
    title: likes[0]?.title,
    feedPrice: likes.find(({ price }) => price)?.price,
    likes: offersTo.length,
    offersTo,
  }
}

/** The feed's price, else that of the seller's post; the inventory's stands when neither is to be had. */
function withPoshmarkPrice<Item extends Priced>(args: Args, item: Item): Observable<Item> {
  const price = item.feedPrice
    ? of(item.feedPrice)
    : timer(mercariEnrichThrottle.delay).pipe(mergeMap(() => searchPrice(args, item)))
  return price.pipe(map((found) => ({ ...item, marketplacePrice: found ?? item.marketplacePrice })))
}

async function searchPrice({ connection }: Args, { listingId, title }: Priced) {
  try {
    const { send } = await poshmarkWriter(sessionRequest(connection), connection.extras.csrf)
    const url = POSHMARK.getFilteredPostsUrls(connection.user.id ?? '')
    return readPriceOf(
      listingId,
      await checkAnswer(send({ method: 'POST', url, data: postSearchBody(title) })),
    )
  } catch (error) {
    handleException(error)
    return undefined
  }
}
