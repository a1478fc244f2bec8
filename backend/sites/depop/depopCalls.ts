/*
 * Joins Depop's picture storage and its web API in one app. The order of registration matters: the
 * upload and the public product call stand before the signedIn middleware and are reached without
 * it, while the three groups of calls after it need a signed-in seller. Whatever a call throws
 * ends in onError, which turns it into an error record.
 */
import { Hono } from 'hono'
import { bucketError, receivePhoto } from '../frame/receivePhoto'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import { accountCalls } from './accountCalls'
import { DepopError } from './DepopError'
import { offerCalls, publicProduct } from './offerCalls'
import { productCalls } from './productCalls'
import { existing, signedIn } from './signedIn'

export const depopCalls: SiteCalls = (backend) => {
  const listings = backend.siteListings
  return (
    new Hono<SiteEnv>()
      .onError((error) => DepopError.from(error).toResponse())
      // The storage knows an upload by its signature alone, and refuses one that brings a token as well.
      .put('/pictures/:id', async (c) => {
        // The upload does not pass through signedIn, so it checks the host and the session itself.
        const isSigned = c.env.host.name === 'depop-media' && c.var.session && !c.req.header('authorization')
        // The chain stops at the first false value, so an unsigned upload is turned away before
        // its body is read.
        const isKept =
          isSigned &&
          !c.var.takeRefusal('refusedPhoto') &&
          (await receivePhoto(listings, await c.req.blob(), c.req.param('id')))
        return isKept ? c.body(null) : bucketError()
      })
      .get('/api/v2/product/by-id/:id', (c) => {
        if (!c.req.header('depop-userid')) throw new DepopError('depop-userid is required')
        return c.json(publicProduct(existing(listings.find('depop', c.req.param('id')))))
      })
      .use('/api/*', signedIn)
      .route('/api', accountCalls())
      .route('/api', productCalls(listings))
      .route('/api', offerCalls(backend))
  )
}
