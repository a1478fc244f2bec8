/*
 * Answers the calls around offers to buyers who liked a listing: reading the likes, searching the
 * seller's live posts, and sending an offer. Each handler takes the seller from `c.var.account`,
 * which `signedIn` has to set first. An offer goes to all who liked the post and is stored through
 * `listings`; what breaks a rule is thrown and becomes the site's error record.
 */
import { Hono } from 'hono'
import { number, object, string } from 'yup'
import { lookUp } from '#/model/lookUp'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { formatDollars } from '../frame/formatDollars'
import { pageOf } from '../frame/pageOf'
import { priceOf, type SiteListing, type SiteListings } from '../frame/SiteListings'
import { DISCOUNTS } from './discountCalls'
import { invalid } from './PoshmarkError'
import { ownPost, type PoshmarkEnv } from './signedIn'

const HIGHEST_OFFER_PERCENT = 90

/**
 * The amount is in whole dollars above zero. The discount may be left out, but one that is sent
 * must be a key of `DISCOUNTS`.
 */
const offerSchema = object({
  offer_api_version: number().oneOf([POSHMARK.offerApiVersion]).required(),
  offer_amount: object({ val: number().integer().positive().required().label('Offer') }),
  seller_shipping_discount_id: string().oneOf(Object.keys(DISCOUNTS)).label('Shipping discount'),
})

/**
 * `new URL` turns a photo's path into a full address on the site. A post without photos gets the
 * base address itself.
 */
const summarise = (post: SiteListing) => ({
  id: post.id,
  title: post.title,
  picture_url: new URL(post.photos[0] ?? '', POSHMARK.baseUrl).href,
  price_amount: { val: String(priceOf(post)), currency_code: 'USD' },
})

export function offerCalls(listings: SiteListings) {
  return new Hono<PoshmarkEnv>()
    .get('/vm-rest/users/:userId/newsfeed/like', (c) => {
      // `max_id` is the cursor that the answer before gave as `next_max_id`; the first call has
      // none.
      const { entries, next } = pageOf(listings.likesOf(c.var.account), c.req.query('max_id'))
      const data = entries.map(({ listing, buyer, at }) => ({
        post: summarise(listing),
        liker: buyer,
        created_at: at,
      }))
      return c.json({ data, more: { next_max_id: next } })
    })
    .post('/vm-rest/users/:userId/posts/filtered', async (c) => {
      const { query = '', count } = await c.req.json<{ query?: string; count?: number }>()
      // The search respects upper and lower case. An empty query matches each title, and without a
      // `count` the slice below keeps all that was found.
      const found = listings
        .of(c.var.account)
        .filter(({ status, title }) => status === 'live' && title.includes(query))
      return c.json({ data: found.slice(0, count).map(summarise) })
    })
    .post('/vm-rest/posts/:id/likes/users/offers', async (c) => {
      const { offer_amount: amount, seller_shipping_discount_id: discount } = offerSchema.validateSync(
        await c.req.json(),
      )
      const post = ownPost(listings, c.var.account, c.req.param('id'))
      if (!post.likes?.length) throw invalid('Nobody has liked this listing.')
      // Multiplying both sides avoids fractions. For a listing at 50 dollars the limit is 5000 -
      // 500 = 4500, so an offer of 45 passes and 46 is refused.
      if (amount.val * 100 > priceOf(post) * HIGHEST_OFFER_PERCENT) {
        throw invalid('An offer must be at least 10% below the listing price.')
      }
      // The terms are the same for each buyer. Without a chosen discount the note is undefined.
      const terms = { price: formatDollars(amount.val), note: lookUp(DISCOUNTS, discount)?.label }
      listings.addOffers(
        post,
        post.likes.map(({ buyer }) => ({ buyer: buyer.username, ...terms })),
      )
      return c.json({})
    })
}
