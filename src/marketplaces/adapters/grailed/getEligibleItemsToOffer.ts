/*
 * Reads one page of a seller's Grailed wardrobe and turns its liked listings into candidates for
 * an offer. Listings without likes are dropped first; the rest get a new identifier, are matched
 * with the inventory and filtered for those due an offer. They are then gathered into a single
 * page, which is validated before it is emitted.
 */
import { defer, from, map, mergeMap, type Observable, toArray } from 'rxjs'
import { randomUUID } from '#/core/text/randomUUID'
import type { Connection, EligibleItemsArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import {
  type EligibleItemsPage,
  validateEligibleItemsToOfferResponse,
} from '#/marketplaces/offers/eligibleItemToOffer'
import { keepDueAnOffer, matchWithInventory, numberedMeta } from '#/marketplaces/offers/likeSteps'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import { toGrailedApiError } from './explainFailure'
import type { GrailedExtras } from './getUser'
import { readWardrobe } from './wire/offers'

/** Grailed tells how many buyers follow a listing, but neither who nor since when. */
export function getEligibleItemsToOffer(
  context: MarketplaceHandlerContext,
  { connection, nextPage }: EligibleItemsArgs<GrailedExtras>,
): Observable<EligibleItemsPage> {
  // A missing page number, or 0, means the first page.
  const page = nextPage || 1
  // With defer the request starts on subscription, and each subscription sends its own. A wardrobe
  // with no liked listing still emits a page, because toArray turns an empty stream into an empty
  // list.
  return defer(() => fetchWardrobe(connection, page)).pipe(
    mergeMap(({ listings, hasMoreItems }) =>
      from(listings.filter(({ likes }) => likes > 0)).pipe(
        map((listing) => ({ ...listing, id: randomUUID(), marketplaceId: 'grailed' })),
        matchWithInventory(context, 'grailed'),
        keepDueAnOffer(context, 'grailed'),
        toArray(),
        map((data) => ({ data, meta: numberedMeta(page, hasMoreItems, data.length) })),
      ),
    ),
    validateEligibleItemsToOfferResponse(),
  )
}

/** A wardrobe is public, so the session stays out of it, and no answer speaks of the session. */
async function fetchWardrobe({ user, userAgent }: Connection<GrailedExtras>, page: number) {
  // The cookies are deliberately empty; only the user agent is taken from the connection.
  const request = sessionRequest({ cookies: '', userAgent })({
    url: GRAILED.getWardrobeURL(encodeURIComponent(user.id ?? '')),
    params: { page, limit: GRAILED.limit },
  })
  // A failed request is rethrown as a Grailed error, while an answer that arrives but cannot be
  // read as a wardrobe goes to unreadable.
  return readWardrobe(await request.catch(toGrailedApiError)) ?? unreadable('grailed', 'wardrobe')
}
