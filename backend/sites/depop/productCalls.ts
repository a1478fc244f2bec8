/*
 * Takes a seller's product from its pictures to its delisting. A picture first gets an id and a
 * signed address to upload to, and a product may name that id only once the photo is stored.
 * Lookups and deletions go through ownProduct, so a product that is missing, delisted or in
 * another shop is refused in the same way everywhere.
 */
import { Hono } from 'hono'
import { array, object, string } from 'yup'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { uploadSignature } from '../frame/findSession'
import type { SiteListings } from '../frame/SiteListings'
import { DepopError } from './DepopError'
import { describeProduct, productSchema, VARIANT_SET_REFUSED } from './product'
import { type DepopEnv, ownProduct } from './signedIn'

const pictureSchema = object({
  extension: string().oneOf(['jpg']).required(),
  type: string().oneOf(['product']).required(),
})

const deletionSchema = object({ productIds: array(string().required()).min(1).required() })

/** A product's life: given pictures, put on sale, found by its slug, deleted. */
export function productCalls(listings: SiteListings) {
  return new Hono<DepopEnv>()
    .post('/v2/pictures', async (c) => {
      pictureSchema.validateSync(await c.req.json())
      const id = listings.newId('depop')
      // The storage accepts no token, so the address itself carries a signature made from the
      // session.
      const url = `${marketplaceOrigins['depop-media']}/pictures/${id}?signature=${uploadSignature(c.var.session)}`
      return c.json({ id: Number(id), url }, 201)
    })
    .post('/v2/products', async (c) => {
      const sent = productSchema.validateSync(await c.req.json(), { strict: true })
      if (sent.variantSetId && c.var.takeRefusal('variantSetRetired'))
        throw new DepopError(VARIANT_SET_REFUSED)
      // Each picture must have arrived before the product is created. An id whose upload was
      // refused has no photo and stops the request.
      if (!sent.pictureIds.every((id) => listings.photo(String(id))))
        throw new DepopError('Picture not recognized')
      // describeProduct throws for a product it refuses, before anything is created. The request
      // is kept as sent beside the content made for buyers.
      const content = { ...describeProduct(sent), status: 'live', sent } as const
      const { id, slug } = listings.create(c.var.session.account, listings.newId('depop'), content)
      return c.json({ id: Number(id), slug }, 201)
    })
    .get('/v2/products/:slug', (c) => {
      const { id, slug } = ownProduct(c.var.session.account, listings.withSlug('depop', c.req.param('slug')))
      return c.json({ id: Number(id), slug })
    })
    .delete('/v1/products', async (c) => {
      const { productIds } = deletionSchema.validateSync(await c.req.json())
      // All products are looked up and checked before the first is changed, so one unknown or
      // foreign id refuses the whole request and delists nothing.
      const products = productIds.map((id) => ownProduct(c.var.session.account, listings.find('depop', id)))
      // The listing is kept with a new status, which existing treats as not found from then on.
      for (const product of products) listings.update(product, { status: 'delisted' })
      return c.body(null, 204)
    })
}
