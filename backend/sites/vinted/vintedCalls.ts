/*
 * Serves Vinted's page for selling an item and the API behind it. The page hands the session's
 * secrets to its reader, and the API expects them back: the CSRF token on every POST and the
 * anonymous identifier when an item is created. Photos are uploaded first, under a temporary
 * identifier, and the item then names them. Errors thrown in the API's calls reach the one handler
 * on the outer app, which answers with the site's error record.
 */
import { randomInt } from 'node:crypto'
import { Hono } from 'hono'
import { createMiddleware } from 'hono/factory'
import { number, object, string } from 'yup'
import { supportedVintedMarketplaces } from '#/model/marketplaces/constants/vinted'
import type { Country } from '../../catalogue/Country'
import { receivePhoto } from '../frame/receivePhoto'
import type { SiteSession } from '../frame/SiteAccounts'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import type { SiteListings } from '../frame/SiteListings'
import { sessionSecret } from '../frame/sessionSecret'
import { pageDataScript, renderCreatePage, streamedScript } from './createPage'
import { describeItem, itemSchema, photoKey } from './item'
import { itemUrl } from './itemAddress'
import { packageSizesFor } from './packageSizes'
import { invalid, VintedError } from './VintedError'
import { brandsByKeyword } from './vintedBrands'

type VintedEnv = SiteEnv & { Variables: { seller: SiteSession; country: Country } }

export const vintedCalls: SiteCalls = ({ siteListings }) =>
  new Hono<SiteEnv>()
    .onError((error) => VintedError.from(error).toResponse())
    .get('/items/new', (c) => {
      const { site, session, takeRefusal } = c.var
      if (!session) return c.redirect(site.login?.paths[0] ?? '/')
      // A changed page is served without a script, so it tells nothing of the session. This is
      // tested before the choice between the two scripts.
      if (takeRefusal('changedPage')) return c.html(renderCreatePage(site))
      const script = takeRefusal('streamedPage') ? streamedScript : pageDataScript
      return c.html(renderCreatePage(site, script(session)))
    })
    .route('/api/v2', apiCalls(siteListings))

/** Lets through a logged-in seller's calls, and of the POSTs only those that come from this country's own page. */
const signedIn = createMiddleware<VintedEnv>((c, next) => {
  const { session } = c.var
  if (!session) throw new VintedError('invalid_authentication_token')
  // A host other than vinted-us counts as the UK one. The country then decides the accepted
  // origin, the currency and the address of a new item.
  const country = c.env.host.name === 'vinted-us' ? 'US' : 'UK'
  const isFromOwnPage =
    c.req.header('x-csrf-token') === sessionSecret(session, 'csrf') &&
    c.req.header('origin') === supportedVintedMarketplaces[country].site
  // Token and origin must both match. GET calls need just the session.
  if (c.req.method !== 'GET' && !isFromOwnPage) throw new VintedError('access_denied')

  c.set('seller', session)
  c.set('country', country)
  return next()
})

/**
 * The default of undefined lets the price be left out. Otherwise yup would build an empty object
 * in its place and then miss the required amount and currency.
 */
const packageQuery = object({
  item_attributes: object({
    catalog_id: number().strict().required().label('Category'),
    price: object({ amount: number().required(), currency_code: string().required() }).default(undefined),
  }),
})

function apiCalls(listings: SiteListings) {
  return new Hono<VintedEnv>()
    .use(signedIn)
    .get('/brands', (c) => c.json({ brands: brandsByKeyword(c.req.query('keyword') ?? '') }))
    .post('/package_sizes', async (c) => {
      const { catalog_id, price } = packageQuery.validateSync(await c.req.json()).item_attributes
      return c.json({ package_sizes: packageSizesFor(catalog_id, price?.amount) })
    })
    .post('/photos', async (c) => {
      const form = await c.req.parseBody()
      // The upper bound is exclusive, so the identifier has exactly 12 digits.
      const id = randomInt(1e11, 1e12)
      // The conditions run in order, so a photo of another type or one to be refused is not
      // received. The file is kept under the temporary identifier and its own number, the key by
      // which the items call looks for it.
      const isKept =
        form['photo[type]'] === 'item' &&
        !c.var.takeRefusal('refusedPhoto') &&
        (await receivePhoto(listings, form['photo[file]'], photoKey(String(form['photo[temp_uuid]']), id)))
      if (!isKept) throw invalid('The photo could not be processed')
      return c.json({ id })
    })
    .post('/items', async (c) => {
      const { seller, country, takeRefusal } = c.var
      if (c.req.header('x-anon-id') !== sessionSecret(seller, 'anon')) throw new VintedError('access_denied')
      const refusal = takeRefusal('validationError')
      if (refusal) throw invalid(refusal.detail ?? 'Vinted cannot accept this at the moment')

      const { item: sent } = await c.req.json()
      // Without abortEarly, all of the schema's messages are gathered into one answer instead of
      // just the first.
      const item = itemSchema.validateSync(sent, { abortEarly: false })
      if (item.currency !== supportedVintedMarketplaces[country].currency) throw invalid('Wrong currency')
      // The key includes the item's temporary identifier, so a photo uploaded for another listing
      // does not count.
      if (!item.assigned_photos.every(({ id }) => listings.photo(photoKey(item.temp_uuid, id))))
        throw invalid('A photo was never uploaded')

      // describeItem can still throw here, before anything is created, so a refused item leaves no
      // listing behind.
      const content = { ...describeItem(item), status: 'live', sent } as const
      const { id } = listings.create(seller.account, listings.newId('vinted'), content)
      return c.json({ item: { id: Number(id), url: itemUrl(id, country) }, code: 0 })
    })
    .post('/items/:id/delete', (c) => {
      const listing = listings.find('vinted', c.req.param('id'))
      // Deleting keeps the listing and marks it as delisted, so a second deletion is answered as
      // not found.
      if (!listing || listing.status === 'delisted') throw new VintedError('not_found')
      // The owner is checked after existence: another seller's listing gives access_denied, unless
      // it is already delisted.
      if (listing.seller !== c.var.seller.account.username) throw new VintedError('access_denied')
      listings.update(listing, { status: 'delisted' })
      return c.json({ code: 0, message: 'Ok', message_code: 'ok' })
    })
}
