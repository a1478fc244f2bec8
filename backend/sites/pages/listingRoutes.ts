import { Hono } from 'hono'
import { html } from 'hono/html'
import { renderNotice, renderPage } from '../../pages/renderPage'
import { PHOTOS_PATH, type SiteListing, type SiteListings } from '../frame/SiteListings'
import { SITES, type SiteName } from '../frame/siteCatalogue'
import { sellerPath } from './sellerRoutes'

/** The page of each live listing, and the photos. Every other address goes on to the site's calls. */
export function listingRoutes(site: SiteName, listings: SiteListings) {
  return new Hono()
    .get(`${PHOTOS_PATH}/:id`, (c) => {
      const photo = listings.photo(c.req.param('id'))
      return photo ? c.body(photo.bytes, 200, { 'Content-Type': photo.type }) : c.notFound()
    })
    .get('*', (c, next) => {
      const listing = listings.atPath(site, c.req.path)
      if (!listing) return next()
      if (listing.status === 'live') return c.html(renderListing(listing))
      return c.html(renderNotice(SITES[site], 'Listing not found', 'This listing is not for sale.'), 404)
    })
}

function renderListing({ site, seller, title, price, size, description, details, photos }: SiteListing) {
  const rows = Object.entries({ Price: price, Size: size, ...details }).filter(([, value]) => value)
  return renderPage(
    SITES[site],
    title,
    html`<section>
      <div class="photos">${photos.map((photo, index) => html`<img src="${photo}" alt="Photo ${index + 1}" />`)}</div>
      <h1>${title}</h1>
      <dl>${rows.map(([label, value]) => html`<dt>${label}</dt><dd>${value}</dd>`)}</dl>
      <p class="text">${description}</p>
      <p>Sold by <a href="${sellerPath(seller)}">${seller}</a></p>
    </section>`,
  )
}
