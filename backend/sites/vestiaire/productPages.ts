/*
 * Adds like count and seller price, as page data, to the page of a live or sold Vestiaire listing.
 * Other paths and statuses go on to the next handler.
 */
import { Hono } from 'hono'
import { addToSharedPage, nextDataScript } from '../frame/pageData'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import { priceOf } from '../frame/SiteListings'

/** A listing's page also holds the data from which Vestiaire would draw it. */
export const productPages: SiteCalls = ({ siteListings }) =>
  new Hono<SiteEnv>().get('/:page{[0-9]+\\.shtml}', (c, next) => {
    const listing = siteListings.atPath('vestiaire', c.req.path)
    if (listing?.status !== 'live' && listing?.status !== 'sold') return next()
    // Rounding removes the floating-point error of the multiplication: 19.99 * 100 gives
    // 1998.9999999999998, which must become 1999 cents.
    const product = {
      likeCount: listing.likes?.length ?? 0,
      pricingBreakdown: { sellerPrice: { cents: Math.round(priceOf(listing) * 100) } },
    }
    const data = { props: { pageProps: { product } } }
    return addToSharedPage(c, next, nextDataScript(data))
  })
