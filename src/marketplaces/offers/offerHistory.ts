import { startOfYesterday } from 'date-fns/startOfYesterday'
import { mergeMap, type Observable } from 'rxjs'
import { toDate } from '#/core/dates/readDates'
import { getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { EligibleItemToOffer } from './eligibleItemToOffer'
import { fetchByListingIds } from './fetchByListingIds'
import type { TralixOffer } from './TralixOffer'

/** An offer as the web API has recorded it. */
export type OfferRecord = {
  status: TralixOffer['status']
  error?: string
  item: { listing_id: string | number }
  offer: { created_at: string; expires_at: string }
}

type OffersQuery = {
  marketplaces?: string[]
  listingIds?: string[]
  pageIndex?: number
  pageSize?: number
  status?: TralixOffer['status'][]
  sortBy?: string
  aggregateBy?: string
}

type OffersResponse = { hits?: { hits?: { _source: OfferRecord }[] } }

export async function getOffers({ apiClient }: WithApiClient, params: OffersQuery): Promise<OffersResponse> {
  return (await apiClient.get<OffersResponse>('/api/offers', { params })).data
}

type Entry = Pick<EligibleItemToOffer, 'listingId'> & Partial<Pick<EligibleItemToOffer, 'likedAt' | 'errors'>>

type FilterParameters<Item> = {
  eligibleItemsToOffer: Item[]
  marketplaceId: string
  /** Drops nothing and only attaches the errors. */
  skipOffersSentFilter?: boolean
}

const PAUSE_MS = 300

/**
 * Drops the items whose buyers have had an offer since they showed interest, and gives the others the text of
 * their last failed offer. Emits one by one, in the given order, once every answer is in.
 */
export function filterByLastOfferSentAndAddError$<Item extends Entry>(
  dependencies: { getOffers(query: OffersQuery): Promise<OffersResponse> },
  { eligibleItemsToOffer, marketplaceId, skipOffersSentFilter }: FilterParameters<Item>,
): Observable<Item> {
  const fetchOffers = async (listingIds: string[]) => {
    const response = await dependencies.getOffers({
      marketplaces: [marketplaceId],
      listingIds,
      pageSize: 500,
      status: skipOffersSentFilter ? ['ERROR'] : ['ERROR', 'SENT'],
      sortBy: 'date_created_desc',
      aggregateBy: 'last_offer_sent_and_error',
    })
    return response.hits?.hits?.map((hit) => hit._source) ?? []
  }

  const expired = getMarketplaceConnectionExpiredError(marketplaceId)
  return fetchByListingIds(eligibleItemsToOffer, PAUSE_MS, fetchOffers).pipe(
    mergeMap((records) => {
      const lastSent = newestByListingId(records.filter(({ status }) => status === 'SENT'))
      const lastFailed = newestByListingId(records.filter(isRecentFailure))
      return eligibleItemsToOffer
        .filter((item) => skipOffersSentFilter || isDueAnOffer(item, lastSent.get(String(item.listingId))))
        .map((item) => {
          const error = lastFailed.get(String(item.listingId))?.error
          // Whoever sees the items again has reconnected.
          return error && !error.includes(expired) ? { ...item, errors: [error] } : item
        })
    }),
  )
}

/** The records come newest first. */
function newestByListingId(records: OfferRecord[]) {
  return new Map(records.map((record) => [String(record.item.listing_id), record] as const).reverse())
}

function isRecentFailure({ status, offer }: OfferRecord) {
  return status === 'ERROR' && toDate(offer.expires_at) >= startOfYesterday()
}

/** Where the marketplace does not say when the like came, the last offer must have run out. */
function isDueAnOffer({ likedAt }: Entry, lastSent?: OfferRecord) {
  if (!lastSent) return true
  const { created_at, expires_at } = lastSent.offer
  return likedAt ? toDate(likedAt) > toDate(created_at) : toDate(expires_at) < new Date()
}
