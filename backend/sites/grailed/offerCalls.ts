/*
 * Lists an account's live listings page by page and takes a seller's offer to the followers of one
 * listing. The wardrobe asks for no session and finds the account by the id in the path. An offer
 * needs signedIn and ownership, and is added to the listing only once it has followers and a lower
 * price.
 */
import { Hono } from 'hono'
import { object, string } from 'yup'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import type { Backend } from '../../Backend'
import { formatDollars } from '../frame/formatDollars'
import type { SiteEnv } from '../frame/SiteCalls'
import { priceOf } from '../frame/SiteListings'
import { GrailedError, invalid } from './GrailedError'
import { ownListing, signedIn } from './signedIn'

/**
 * The offer must be a string: "45", "45.5" and "45.50" pass, "45.505" and the number 45 do not.
 * The message must be present but may be empty.
 */
const offerSchema = object({
  offer_price: string()
    .strict()
    .matches(/^\d+(\.\d\d?)?$/)
    .required()
    .label('Offer'),
  body: string().defined().label('Message'),
})

/** A like on a listing's page is what Grailed calls following it. */
export function offerCalls({ siteListings: listings, siteAccounts: accounts }: Backend) {
  return new Hono<SiteEnv>()
    .get('/api/users/:userId/wardrobe', (c) => {
      const account = accounts.withId('grailed', c.req.param('userId'))
      if (!account) throw new GrailedError(404, 'not_found', 'User not found')
      // A missing, unreadable or zero limit falls back to the default, as the page below falls
      // back to 1.
      const limit = Number(c.req.query('limit')) || GRAILED.limit
      // Page 2 with a limit of 20 ends at 40, and the slice takes positions 20 to 39.
      const end = (Number(c.req.query('page')) || 1) * limit
      const live = listings.of(account).filter(({ status }) => status === 'live')
      const data = live.slice(end - limit, end).map((listing) => ({
        id: Number(listing.id),
        pretty_path: listings.pathOf(listing),
        price: priceOf(listing),
        follower_count: listing.likes?.length ?? 0,
        cover_photo: { url: new URL(listing.photos[0] ?? '', GRAILED.baseUrl).href },
      }))
      // With 40 live listings and a limit of 20, page 2 is already the last.
      return c.json({ data, metadata: { is_last_page: end >= live.length } })
    })
    .post('/api/listings/:id/seller_offers', signedIn, async (c) => {
      const { offer_price, body } = offerSchema.validateSync(await c.req.json())
      const listing = ownListing(listings, c.var.signedIn.account, c.req.param('id'))
      if (!listing.likes?.length) throw invalid('Nobody follows this listing.')
      // At a price of 100 an offer of 100 is refused and 99.99 passes.
      if (Number(offer_price) >= priceOf(listing)) throw invalid('An offer must be below the listing price.')
      listings.addOffers(listing, [{ buyer: 'all followers', price: formatDollars(offer_price), note: body }])
      return c.json({ data: {} })
    })
}
