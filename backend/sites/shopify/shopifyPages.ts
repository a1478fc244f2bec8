/*
 * Serves the admin's product list and keeps unpublished products off the storefront. The admin
 * page carries JSON in script tags, among it the CSRF token that shopifyCalls.ts compares with a
 * request header; both derive it through `sessionSecret` with 'csrf', so they must change
 * together. Requests that these routes do not settle go on through `next` to the routes mounted
 * after them.
 */
import { type Context, Hono } from 'hono'
import { html } from 'hono/html'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { SHOPIFY } from '#/model/marketplaces/constants/shopify'
import { type Html, renderNotice, renderPage } from '../../pages/renderPage'
import { addToSharedPage, scriptJson } from '../frame/pageData'
import type { SiteSession } from '../frame/SiteAccounts'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import { sessionSecret } from '../frame/sessionSecret'
import { isPublished } from './product'
import { storeNameOf, storesOf } from './store'

const LOGGED_OUT = html`<div id="redirect" data-url="${SHOPIFY.loginUrl}"></div>`

/**
 * `scriptJson` writes `<` as an escape, so a store or user name that contains `</script>` cannot
 * end the tag early.
 */
const serialized = (id: string, value: object) =>
  html`<script type="text/json" data-serialized-id="${id}">${scriptJson(value)}</script>`

/** The admin under both forms of its address, and the storefront's rule that only what is published shows. */
export const shopifyPages: SiteCalls = (backend) => {
  const stores = storesOf(backend)
  const listings = backend.siteListings

  function adminPage(c: Context<SiteEnv>) {
    const { site, session } = c.var
    const store = storeNameOf(c)
    if (!session) {
      const content = html`<section><h1>Log in</h1><a href="${SHOPIFY.loginUrl}">Log in to your store</a></section>`
      return c.html(renderPage(site, 'Log in', html`${content}${LOGGED_OUT}`))
    }

    // A store is that of whoever opens it first.
    if (store && !stores.find(store)) stores.set(session.account.id, true, store)
    // A new store was claimed just above, so this turns away a session whose account does not hold
    // the store.
    if (!stores.get(session.account.id, store)) return c.notFound()

    // Without a `product` parameter each id is compared with itself and the whole list stays; with
    // `/products/12` only the listing 12 does.
    const products = listings
      .of(session.account)
      .filter(({ id }) => id === (c.req.param('product') ?? id))
      .map((product) => {
        const address = marketplaceOrigins.shopify + listings.pathOf(product)
        return html`<li><a href="${address}">${product.title}</a>: ${product.status === 'delisted' ? 'Archived' : 'Active'}</li>`
      })
    const content = html`<section><h1>Products of ${store}</h1><ul>${products}</ul></section>`
    return c.html(renderPage(site, 'Products', html`${content}${pageData(c, session)}`))
  }

  // `/store/:store` is also a log-in path of this site, so without a session the shared page is
  // shown with the redirect element added. The other admin addresses go straight to `adminPage`,
  // which renders its own log-in notice.
  return new Hono<SiteEnv>()
    .get('/store/:store', async (c, next) =>
      c.var.session ? adminPage(c) : addToSharedPage(c, next, LOGGED_OUT),
    )
    .on('GET', ['/store/:store/products/:product?', '/admin', '/admin/products/:product?'], adminPage)
    .get('/products/:handle', async (c, next) => {
      // An unknown handle and a published product both go on to the shared listing page. Just a
      // known but unpublished product ends here, with a 404.
      const product = listings.withSlug('shopify', c.req.param('handle'))
      if (!product || isPublished(product)) return next()
      return c.html(renderNotice(c.var.site, 'Listing not found', 'This product is not published.'), 404)
    })
}

/**
 * The data depends on the host. The unified admin has no store in its host and gets the user's
 * identity beside the token; a store's own host gets the token and an Apollo cache that describes
 * the shop.
 */
function pageData(c: Context<SiteEnv>, session: SiteSession): Html {
  const { id, username, email } = session.account
  const { store } = c.env.host
  const csrfToken = sessionSecret(session, 'csrf')
  const browser = serialized('browser', { supported: !c.var.takeRefusal('unsupportedBrowser') })
  if (!store) {
    return html`${browser}${serialized('server-data', { csrfToken, identityUser: { email, displayName: username } })}`
  }

  const shop = {
    id: `gid://shopify/Shop/${id}`,
    name: store,
    email,
    myshopifyDomain: new URL(c.req.url).hostname,
  }
  // In Apollo's normalized form the root query points to the shop by key: for the account 7,
  // `__ref` is `Shop:7` and the shop lies under that same key.
  const cache = { ROOT_QUERY: { shop: { __ref: `Shop:${id}` } }, [`Shop:${id}`]: shop }
  return html`${browser}${serialized('server-data', { csrfToken })}${serialized('apollo', cache)}`
}
