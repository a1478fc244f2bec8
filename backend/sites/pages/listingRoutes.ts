/*
 * Shows a site's listings as web pages and lets a visitor act as a buyer on them. The form on a
 * live listing posts a like or a purchase; both change the store and redirect to the listing,
 * whose page is then drawn from the new state. The catch-all GET must stay behind the photo route,
 * because it matches photo addresses too. Where it finds no listing, it passes the request on.
 */
import { Hono } from 'hono'
import { csrf } from 'hono/csrf'
import { html } from 'hono/html'
import type { Backend } from '../../Backend'
import { buyListing } from '../../detection/buyListing'
import { renderNotice, renderPage } from '../../pages/renderPage'
import { PHOTOS_PATH, type SiteListing } from '../frame/SiteListings'
import type { SiteName } from '../frame/SiteName'
import { SITES } from '../sites'
import { sellerPath } from './sellerRoutes'

const LIKES_PATH = '/_likes'
const PURCHASES_PATH = '/_purchases'

/** The page of each live or sold listing, and the photos. Every other address goes on to the site's calls. */
export function listingRoutes(site: SiteName, backend: Backend) {
  const { siteListings: listings, siteAccounts: accounts } = backend
  return new Hono()
    .get(`${PHOTOS_PATH}/:id`, (c) => {
      const photo = listings.photo(c.req.param('id'))
      return photo ? c.body(photo.bytes, 200, { 'Content-Type': photo.type }) : c.notFound()
    })
    .post(`${LIKES_PATH}/:id`, csrf(), async (c) => {
      const listing = listings.find(site, c.req.param('id'))
      const { buyer } = await c.req.parseBody()
      // A form field can also arrive as a file or be missing, hence the check for text. A name of
      // blanks alone is turned away before an account is opened for it.
      if (!listing || typeof buyer !== 'string' || !buyer.trim()) return c.notFound()
      listings.like(listing, accounts.open(site, buyer))
      // The 303 makes the browser fetch the page with a GET, so reloading it does not send the
      // like again.
      return c.redirect(listings.pathOf(listing), 303)
    })
    .post(`${PURCHASES_PATH}/:id`, csrf(), async (c) => {
      const { buyer } = await c.req.parseBody()
      const listing = listings.find(site, c.req.param('id'))
      if (!listing || typeof buyer !== 'string') return c.notFound()
      // A listing that is no longer live is not bought again. The visitor is still sent to its
      // page, which tells of the sale if it was sold.
      if (listing.status === 'live') buyListing(backend, listing, { buyer })
      return c.redirect(listings.pathOf(listing), 303)
    })
    .get('*', (c, next) => {
      const listing = listings.atPath(site, c.req.path)
      if (!listing) return next()
      // A sold listing keeps its page and its 200. One in another state, such as delisted, still
      // has its address but answers with a notice and a 404.
      if (listing.status === 'live' || listing.status === 'sold') return c.html(renderListing(listing))
      return c.html(renderNotice(SITES[site], 'Listing not found', 'This listing is not for sale.'), 404)
    })
}

function renderListing(listing: SiteListing) {
  const { site, seller, title, price, size, description, details, photos } = listing
  // Rows without a value are left out, so a listing without a size shows no Size row. The details
  // are spread last: one named "Size" would replace the value above but keep its place in the
  // list.
  const rows = Object.entries({ Price: price, Size: size, ...details }).filter(([, value]) => value)
  return renderPage(
    SITES[site],
    title,
    html`<section>
      <div class="photos">${photos.map((photo, index) => html`<img src="${photo}" alt="Photo ${index + 1}" />`)}</div>
      <h1>${title}</h1>
      ${listing.status === 'sold' ? html`<p role="status">This item has been sold.</p>` : ''}
      <dl>${rows.map(([label, value]) => html`<dt>${label}</dt><dd>${value}</dd>`)}</dl>
      <p class="text">${description}</p>
      <p>Sold by <a href="${sellerPath(seller)}">${seller}</a></p>
    </section>
    ${listing.status === 'live' ? renderInterest(listing) : ''}`,
  )
}

/** Lets whoever tries the app play a buyer, and see the offers that come of it. */
function renderInterest({ id, likes = [], offers = [] }: SiteListing) {
  // One form and one name field serve both actions. The first button follows the form's own
  // address and likes; the second overrides it with `formaction` and buys. Pressing Enter in the
  // field acts as the first button, so it likes. An offer without a note gets no brackets.
  return html`<form method="post" action="${LIKES_PATH}/${id}">
    <h2>Likes and offers</h2>
    ${likes.length > 0 ? html`<p>Liked by ${likes.map(({ buyer }) => buyer.username).join(', ')}</p>` : ''}
    ${offers.map(({ buyer, price, note }) => html`<p>Offered to ${buyer} for ${price}${note && ` (${note})`}</p>`)}
    <label>Buyer’s name <input name="buyer" required autocapitalize="none" autocomplete="off" /></label>
    <button class="quiet">Like as this buyer</button>
    <button formaction="${PURCHASES_PATH}/${id}">Buy as this buyer</button>
  </form>`
}
