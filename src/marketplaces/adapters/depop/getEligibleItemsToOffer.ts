/*
 * Finds the Depop likes that can be answered with an offer, one page for each call. The
 * notifications are read first, then grouped by product, matched with the inventory and priced by
 * a look-up for each item. The result is emitted as a single page that carries the cursor for the
 * next one. A failed request ends the whole page, except where a product is gone, which only drops
 * that item.
 */
import { uniqBy } from 'es-toolkit'
import { defer, from, map, mergeAll, mergeMap, type Observable, timer, toArray } from 'rxjs'
import type { EligibleItemsArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import {
  type EligibleItemsPage,
  type EligibleItemToOffer,
  validateEligibleItemsToOfferResponse,
} from '#/marketplaces/offers/eligibleItemToOffer'
import {
  cursorMeta,
  describeLikes,
  groupByListedId,
  keepDueAnOffer,
  matchWithInventory,
} from '#/marketplaces/offers/likeSteps'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { refusalOf } from '#/marketplaces/requests/refusals'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { depopApi, failLookup, getAuthToken } from './depopApi'
import type { DepopExtras } from './getUser'
import { type DepopLike, readNotifications, readProduct } from './wire/offers'

type Args = EligibleItemsArgs<DepopExtras>

/**
 * A look-up waits 150 ms before it is sent, and at most three are in hand at once. Thirty items
 * therefore need ten rounds, or at least 1.5 seconds of waiting.
 */
const LOOKUP_PACE = { delay: 150, concurrency: 3 }
const TITLE_LENGTH = 100
const GONE = [404, 410]

export function getEligibleItemsToOffer(
  context: MarketplaceHandlerContext,
  args: Args,
): Observable<EligibleItemsPage> {
  // defer holds back the first request until somebody subscribes, and each new subscriber starts a
  // fresh one.
  return defer(() => fetchLikes(args)).pipe(
    mergeMap(({ likes, cursor, hasMore }) =>
      from(likes).pipe(
        groupByListedId(),
        map(toEntry),
        matchWithInventory(context, 'depop'),
        mergeMap(
          (item) => timer(LOOKUP_PACE.delay).pipe(mergeMap(() => withDepopPrice(args, item))),
          LOOKUP_PACE.concurrency,
        ),
        mergeAll(),
        // Depop itself says which likes have had their offer.
        keepDueAnOffer(context, 'depop', { skipOffersSentFilter: true }),
        toArray(),
        map((data) => ({ data, meta: { ...cursorMeta(cursor), hasMoreItems: hasMore } })),
      ),
    ),
    validateEligibleItemsToOfferResponse(),
  )
}

async function fetchLikes({ connection, cursor }: Args) {
  const send = depopApi(getAuthToken(connection.cookies))
  // An empty cursor turns into undefined, which axios leaves out of the query, so the first page
  // is asked for without one.
  const answer = await send({
    url: DEPOP.getEligibleItemsToOffer,
    params: { cursor: cursor || undefined },
  }).catch(failLookup)
  return readNotifications(answer) ?? unreadable('depop', 'likes')
}

/**
 * Makes one entry from all the likes of a product. The first like supplies the description, and
 * each buyer is kept once: likes from buyers 7, 7 and 9 give an offersTo of 7 and 9.
 */
const toEntry = (likes: DepopLike[]) => ({
  ...describeLikes('depop', likes.slice(0, 1)),
  title: likes[0]?.description.slice(0, TITLE_LENGTH),
  offersTo: uniqBy(
    likes.map(({ buyer }) => buyer),
    ({ id }) => id,
  ),
})

/** The item as Depop shows it today; none where the product is gone or cannot be read. */
async function withDepopPrice<Item extends Pick<EligibleItemToOffer, 'listingId' | 'listingUrl' | 'price'>>(
  { connection }: Args,
  item: Item,
): Promise<Item[]> {
  // No token is passed, so depopApi cannot take a refusal here for an ended session; the seller is
  // named by a header instead. A 404 or 410 becomes undefined so that one removed product does not
  // fail the page.
  const answer = await depopApi()({
    url: DEPOP.getItemByIdURL(encodeURIComponent(item.listingId)),
    headers: { 'depop-userid': connection.user.id },
  }).catch((error: unknown) => (GONE.includes(refusalOf(error)?.status ?? 0) ? undefined : failLookup(error)))

  const product = readProduct(answer)
  if (!product) return []
  return [
    {
      ...item,
      marketplacePrice: product.discountedPrice ?? item.price,
      listingUrl: item.listingUrl || DEPOP.createListingUrl(product.slug),
      likes: product.likeCount,
    },
  ]
}
