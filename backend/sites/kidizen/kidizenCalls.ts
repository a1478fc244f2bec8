/*
 * Serves Kidizen's pages and takes its forms for a new item and for a deletion. Every route but
 * /deleted goes through signedIn, which sends strangers to the log-in and leaves the session as
 * seller. A new item has its photos received first, then its fields described, and is stored last,
 * so a refused form creates no listing. Success is a redirect, failure a page.
 */
import { compact, pickBy } from 'es-toolkit'
import { Hono } from 'hono'
import { createMiddleware } from 'hono/factory'
import { ValidationError } from 'yup'
import { renderNotice } from '../../pages/renderPage'
import { receivePhoto } from '../frame/receivePhoto'
import type { SiteSession } from '../frame/SiteAccounts'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import { sessionSecret } from '../frame/sessionSecret'
import { describeItem, filesOf } from './itemForm'
import { renderFormErrors, renderListed, renderProfile } from './pages'

type KidizenEnv = SiteEnv & { Variables: { seller: SiteSession } }

/** Lets through a logged-in seller, and of her forms only those that hold the page's token. */
const signedIn = createMiddleware<KidizenEnv>(async (c, next) => {
  const { session, site } = c.var
  if (!session) return c.redirect('/login')
  // Only a POST carries the token. Hono caches the body, so the handlers can parse it again after
  // this.
  const isForged =
    c.req.method === 'POST' && (await c.req.parseBody()).authenticity_token !== sessionSecret(session, 'csrf')
  if (isForged) return c.html(renderNotice(site, 'Rejected', 'The change you wanted was rejected.'), 422)
  c.set('seller', session)
  return next()
})

/** The site has pages and forms, and no API. A form's outcome stands on the page to which it redirects. */
export const kidizenCalls: SiteCalls = ({ siteListings: listings }) => {
  const pages = new Hono<KidizenEnv>()
    .onError((error, c) => {
      // Other errors are passed on. The page of form errors goes out with status 200, so the
      // outcome has to be read from the page itself.
      if (!ValidationError.isError(error)) throw error
      return c.html(renderFormErrors(c.var.site, error.errors))
    })
    .get('/settings/profile', signedIn, (c) => c.html(renderProfile(c.var.site, c.var.seller)))
    .post('/items', signedIn, async (c) => {
      // Asked before any photo is received, so this refusal leaves none behind.
      const refusal = c.var.takeRefusal('validationError')
      if (refusal) throw new ValidationError(refusal.detail ?? 'Kidizen cannot accept this at the moment')

      const form = await c.req.parseBody()
      // Promise.all keeps the order of the form, and so the order of the listing's photos.
      const photos = await Promise.all(filesOf(form).map((file) => receivePhoto(listings, file)))
      // One photo that fails refuses the whole item.
      if (photos.includes(undefined) || c.var.takeRefusal('refusedPhoto'))
        throw new ValidationError('A photo could not be processed')

      // Keeps the text fields and drops the files. The token is left out by its value.
      const sent = pickBy(form, (value) => typeof value === 'string' && value !== form.authenticity_token)
      const content = { ...describeItem(form, compact(photos)), status: 'live', sent } as const
      const { id } = listings.create(c.var.seller.account, listings.newId('kidizen'), content)
      return c.redirect(`/listed/${id}`)
    })
    .get('/listed/:id', signedIn, (c) => c.html(renderListed(c.var.site, c.req.param('id'))))
    .post('/items/:id', signedIn, async (c) => {
      const { site, seller, takeRefusal } = c.var
      const listing = listings.find('kidizen', c.req.param('id'))
      // An HTML form can send only GET or POST, so a deletion is a POST whose _method field says
      // delete.
      const { _method } = await c.req.parseBody()
      // An unknown or already delisted listing gets a 404 before its owner is compared.
      if (_method !== 'delete' || !listing || listing.status === 'delisted') return c.notFound()
      if (listing.seller !== seller.account.username)
        return c.html(renderNotice(site, 'Not allowed', 'This listing is in another shop.'), 403)
      if (takeRefusal('validationError'))
        return c.html(renderNotice(site, 'Rejected', 'This listing cannot be deleted.'), 422)
      listings.update(listing, { status: 'delisted' })
      return c.redirect('/deleted')
    })
    .get('/deleted', (c) =>
      c.html(renderNotice(c.var.site, 'Deleted', 'Your listing has been successfully deleted.')),
    )
  // The wrapper hides the seller variable from the type, which SiteCalls does not know. The inner
  // app keeps its own error handler.
  return new Hono<SiteEnv>().route('/', pages)
}
