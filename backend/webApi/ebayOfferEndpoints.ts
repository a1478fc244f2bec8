/*
 * Lists the eBay listings whose watchers can be sent an offer, and sends such offers. Eligibility
 * joins three sources: the site's live listings, the seller's stored items and the history of sent
 * offers. Sending works item by item and writes every result to that history, which is how a
 * listing stops being eligible until someone likes it again. Refusals on sending become error
 * results, so one refused item does not stop the others.
 */
import { array, type InferType, mixed, number, object, string } from 'yup'
import type { StoredItem } from '#/model/item/Item'
import { type CustomOffers, calculateOfferValue } from '#/model/offerPrice'
import type { Backend } from '../Backend'
import { admittedAccount, Refused } from '../items/apiMarketplace'
import { itemsPath } from '../items/itemDocuments'
import { randomId } from '../randomId'
import type { Seller } from '../Seller'
import { pageOf } from '../sites/frame/pageOf'
import { priceOf, type SiteListing } from '../sites/frame/SiteListings'
import { offerHistory } from './offerHistory'
import type { EndpointGroup } from './WebApi'

const marketplace = 'ebay' as const
/**
 * One day.
 */
const OFFER_LIFE_MS = 24 * 60 * 60 * 1000

const eligibleQuery = object({ marketplaceId: string().oneOf([marketplace]).required(), cursor: string() })

const chosenItem = object({
  itemId: string().required(),
  listingId: string().required(),
  price: number().default(0),
  marketplacePrice: number().default(0),
})

/**
 * A request with more than five items, or a message over 230 characters, fails as a whole before
 * anything is sent.
 */
const sendRequest = object({
  items: array(chosenItem).max(5).required(),
  method: string().required(),
  values: object({
    percentageOff: mixed<number | string>(),
    offerPriceBasedOn: string(),
    customOffers: mixed<CustomOffers>(),
    message: string().max(230).label('Message'),
  }),
})

type ChosenItem = InferType<typeof chosenItem>

/** eBay's offers are the web API's work: it finds the liked listings, sends, and keeps the history itself. */
export const ebayOfferEndpoints: EndpointGroup = (api, backend) => {
  const history = offerHistory(backend)

  api.get('/api/offers/eligible-items-to-offer', (c) => {
    const { cursor } = eligibleQuery.validateSync(c.var.query)
    const { seller, documents } = c.var
    // A refusal here is not turned into a result as in sending, but ends the request.
    const listings = backend.siteListings.of(admittedAccount({ backend, seller, marketplace }, 'likes'))
    const items = documents.list<StoredItem>(itemsPath(seller)).map(({ data }) => data)
    // Failed attempts are in the history too, and must not make a listing ineligible.
    const sent = history.list(seller.uid).filter(({ status }) => status === 'SENT')

    // Returning an empty list drops the listing from the result, while an object adds one entry.
    const eligible = listings.flatMap((listing) => {
      const item = items.find(({ listings }) => listings?.ebay?.listedID === listing.id)
      // The last like in the list is taken as the latest.
      const likedAt = listing.likes?.at(-1)?.at
      if (!item || !likedAt || listing.status !== 'live') return []
      // An offer counts only if it is no older than the last like. Liked at 10:00 and offered at
      // 11:00, the listing is left out; a new like at 12:00 brings it back.
      const hadOffer = sent.some(
        ({ item, offer }) => item.listing_id === listing.id && offer.created_at >= likedAt,
      )
      return hadOffer ? [] : { ...toEligibleItem(item, listing), likedAt }
    })
    // On the last page there is no next cursor, so it becomes an empty string and hasMoreItems is
    // false. The total counts all pages.
    const { entries, next = '' } = pageOf(eligible, cursor)
    const meta = { cursor: next, hasMoreItems: next !== '', total: eligible.length, lastFetchAt: new Date() }
    return c.json({ data: entries, meta })
  })

  api.post(`/api/offers/send/${marketplace}`, async (c) => {
    const { items, method, values } = sendRequest.validateSync(await c.req.json())
    const { seller } = c.var
    const results = items.map((item) => {
      const now = Date.now()
      // The price is worked out before sending, so a refused offer also comes back, and is
      // recorded, with its amounts.
      const offer = {
        id: randomId(),
        createdAt: new Date(now).toISOString(),
        expiresAt: new Date(now + OFFER_LIFE_MS).toISOString(),
        formValues: values,
        fee: 0,
        method,
        ...calculateOfferValue({ ...item, ...values }),
      }
      return {
        item: { ...item, marketplaceId: marketplace },
        offer,
        ...send(backend, seller, item, offer.offerPrice, values.message),
      }
    })
    // The stored results are the same objects that the response carries, with status and error
    // included.
    for (const result of results) history.add(seller.uid, result)
    return c.json(results)
  })
}

/**
 * Combines the seller's item with the site's listing: costs, SKU and brand come from the item,
 * while title, photo and marketplace price come from the listing. The id is new on each request,
 * so it cannot identify an entry across pages or reloads.
 */
function toEligibleItem(
  { itemID, userID, generalDetails = {}, labels = [], listings }: StoredItem,
  listing: SiteListing,
) {
  const offersTo = (listing.likes ?? []).map(({ buyer }) => buyer)
  return {
    id: randomId(),
    itemId: itemID,
    userId: userID,
    marketplaceId: marketplace,
    listingId: listing.id,
    listingUrl: listings?.ebay?.listingURL,
    title: listing.title,
    img: listing.photos[0] ?? '',
    sku: generalDetails.sku ?? '',
    brand: generalDetails.brand ?? '',
    costOfGoods: Number(generalDetails.cost) || 0,
    price: Number(generalDetails.price) || 0,
    marketplacePrice: priceOf(listing),
    likes: offersTo.length,
    offersTo,
    labels,
    errors: [],
  }
}

/**
 * Makes the offer to everyone who likes the listing, and reports the outcome as a status instead
 * of throwing. The account, the listing and the price are all checked before any offer is added.
 */
function send(backend: Backend, seller: Seller, { listingId }: ChosenItem, price: number, note?: string) {
  try {
    const account = admittedAccount({ backend, seller, marketplace }, 'offer')
    // A listing that is no longer live is treated like one that nobody watches.
    const listing = backend.siteListings
      .of(account)
      .find(({ id, status }) => id === listingId && status === 'live')
    if (!listing?.likes?.length) throw new Refused('Nobody is watching this listing.')
    // Both bounds are excluded: for a listing at 20, an offer of 20 is refused and 19.99 goes
    // through.
    if (price <= 0 || price >= priceOf(listing)) {
      throw new Refused('An offer must be above zero and below the listing price.')
    }
    // Only the digits are swapped, so the currency sign stays: "$25.00" with an offer of 20
    // becomes "$20.00".
    const shown = listing.price.replace(/[\d.,]+/, price.toFixed(2))
    backend.siteListings.addOffers(
      listing,
      listing.likes.map(({ buyer }) => ({ buyer: buyer.username, price: shown, note })),
    )
    return { status: 'SENT', error: '' } as const
  } catch (error) {
    // Only refusals are results for the seller; other errors go on to the caller.
    if (!(error instanceof Refused)) throw error
    return { status: 'ERROR', error: error.message } as const
  }
}
