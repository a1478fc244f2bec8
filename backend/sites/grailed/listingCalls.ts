/*
 * Creates and deletes a seller's listings behind signedIn. A new listing passes the schema, then
 * the check of its photos, then describeListing, and is stored only when all three accept it.
 * Deletion sets a status instead of removing the listing.
 */
import { Hono } from 'hono'
import { object, string } from 'yup'
import type { SiteEnv } from '../frame/SiteCalls'
import type { SiteListings } from '../frame/SiteListings'
import { invalid } from './GrailedError'
import { describeListing, listingSchema, photoIdOf } from './listing'
import { ownListing, signedIn } from './signedIn'

const deletionSchema = object({ reason: string().required().label('Reason') })

export function listingCalls(listings: SiteListings) {
  return new Hono<SiteEnv>()
    .post('/api/listings', signedIn, async (c) => {
      const { account } = c.var.signedIn
      const sent: unknown = await c.req.json()
      const body = listingSchema.validateSync(sent)
      // Each photo must have gone through the upload first, since its key is looked up among those
      // received.
      if (!body.photos.every(({ url }) => listings.photo(photoIdOf(url))))
        throw invalid('A photo was never uploaded.')

      // The body is kept as it was sent, beside the content derived from it.
      const content = { ...describeListing(body, account), status: 'live' as const, sent }
      const listing = listings.create(account, listings.newId('grailed'), content)
      return c.json({ data: { id: Number(listing.id), pretty_path: listings.pathOf(listing) } })
    })
    .delete('/api/listings/:id', signedIn, async (c) => {
      deletionSchema.validateSync(await c.req.json())
      const listing = ownListing(listings, c.var.signedIn.account, c.req.param('id'))
      // Foreign and delisted listings were already turned away by ownListing, so a second deletion
      // gets a 404.
      if (listing.status === 'sold') throw invalid('A sold listing cannot be deleted.')
      listings.update(listing, { status: 'delisted' })
      return c.body(null, 204)
    })
}
