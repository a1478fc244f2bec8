/*
 * Shows a seller the likes on her products and lets her send an offer to a buyer who liked one.
 * The list and the sending both ask canSendOffer, so the app is not told that an offer is possible
 * which the next call would refuse for an answered like. An offer is recorded only after every
 * check has passed.
 */
import { Hono } from 'hono'
import { number, object, string } from 'yup'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import type { Backend } from '../../Backend'
import { formatPrice } from '../frame/formatDollars'
import { pageOf } from '../frame/pageOf'
import { type Like, priceOf, type SiteListing } from '../frame/SiteListings'
import { DepopError } from './DepopError'
import { type DepopEnv, ownProduct } from './signedIn'

const offerSchema = object({
  offer_currency: string().required(),
  offer_recipient_id: number().required(),
  offer_value: string().required(),
})

/**
 * Reads the currency from the price's text: a price that does not start with a pound sign counts
 * as dollars.
 */
const currencyOf = ({ price }: SiteListing) => (price.startsWith('£') ? 'GBP' : 'USD')

/** What anybody may know of a product. */
export const publicProduct = (product: SiteListing) => ({
  id: Number(product.id),
  slug: product.slug,
  price: { currencyName: currencyOf(product), priceAmount: priceOf(product).toFixed(2) },
  likeCount: product.likes?.length ?? 0,
})

export function offerCalls(backend: Backend) {
  const listings = backend.siteListings
  /** By product and buyer: the time of the like that has had its offer. A newer like may have another. */
  const answered = backend.records<string>('depopAnsweredLikes')
  // A like is open as long as its time differs from the one recorded for that product and buyer.
  // If the like of 10:00 has had its offer, a second offer for it is refused, but a new like at
  // 11:00 differs from the record and may be answered.
  const canSendOffer = ({ id }: SiteListing, { buyer, at }: Like) => answered.get(id, buyer.id) !== at

  return new Hono<DepopEnv>()
    .get('/v1/user/likes/notifications', (c) => {
      const { entries, next } = pageOf(listings.likesOf(c.var.session.account), c.req.query('cursor'))
      const actionableLikes = entries.map(({ listing, ...like }) => ({
        canSendOffer: canSendOffer(listing, like),
        date: like.at,
        sender: { id: Number(like.buyer.id), username: like.buyer.username },
        product: {
          id: Number(listing.id),
          description: listing.description,
          picturesData: listing.photos.map((path) => ({
            formats: { P2: { url: new URL(path, DEPOP.baseUrl).href } },
          })),
        },
      }))
      // On the last page next is undefined, so JSON leaves the cursor out and hasMore is false.
      return c.json({ actionableLikes, meta: { cursor: next, hasMore: next !== undefined } })
    })
    .post('/v2/offers/seller/products/:id/offers', async (c) => {
      // Strict reading refuses a recipient id sent as text instead of casting it.
      const offer = offerSchema.validateSync(await c.req.json(), { strict: true })
      const product = ownProduct(c.var.session.account, listings.find('depop', c.req.param('id')))
      // The buyers' ids are kept as text and the offer brings a number, so without String no like
      // would match.
      const like = product.likes?.find(({ buyer }) => buyer.id === String(offer.offer_recipient_id))
      if (!like) throw new DepopError('This buyer has not liked the item.')
      if (!canSendOffer(product, like)) throw new DepopError('This buyer has already had an offer.')
      if (offer.offer_currency !== currencyOf(product))
        throw new DepopError('The offer is in another currency.')
      // The comparison is negated so that text which is no number is refused too: Number('abc') is
      // NaN, and NaN is not below any price. An offer equal to the price is also refused.
      if (!(Number(offer.offer_value) < priceOf(product)))
        throw new DepopError('An offer must be below the price.')

      // Stores the time of the like, not of the offer, because canSendOffer compares it with
      // like.at. The value stands between the two keys here, while get takes product and buyer
      // alone.
      answered.set(product.id, like.at, like.buyer.id)
      const price = formatPrice(offer.offer_value, offer.offer_currency)
      listings.addOffers(product, [{ buyer: like.buyer.username, price }])
      return c.json({}, 201)
    })
}
