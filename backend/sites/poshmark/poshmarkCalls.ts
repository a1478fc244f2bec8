/*
 * Puts together the site's app, with one error handler that turns whatever a call throws into the
 * site's error record. Hono runs handlers in the order they were added, so `signedIn` must come
 * before the calls it guards.
 */
import { Hono } from 'hono'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import { renderCreatePage } from './createPage'
import { discountCalls } from './discountCalls'
import { offerCalls } from './offerCalls'
import { PoshmarkError } from './PoshmarkError'
import { postCalls } from './postCalls'
import { signedIn } from './signedIn'

export const poshmarkCalls: SiteCalls = ({ siteListings: listings }) => {
  const site = new Hono<SiteEnv>().onError((error) => PoshmarkError.from(error).toResponse())
  // This path lies outside both guards, so a visitor without a session gets the page too.
  site.get('/create-listing', (c) => c.html(renderCreatePage(c.var.site, c.var.session)))
  site.use('/vm-rest/*', signedIn)
  site.use('/api/*', signedIn)
  for (const calls of [postCalls, discountCalls, offerCalls]) site.route('/', calls(listings))
  return site
}
