/*
 * Draws the HTML pages of one site: a list of its accounts, and for each seller the live listings,
 * those waiting for approval and a form of refusal switches. The two kinds of form post back here,
 * change the stores held by `backend`, and redirect to the seller's page, which is then drawn
 * again from those stores. Accounts and listings are looked up within `site`, and a name or id
 * that is not found there is answered with 404.
 */
import { Hono } from 'hono'
import { csrf } from 'hono/csrf'
import { html } from 'hono/html'
import type { Backend } from '../../Backend'
import { type Html, renderPage } from '../../pages/renderPage'
import { switchLabels } from '../frame/Refusal'
import type { SiteAccount } from '../frame/SiteAccounts'
import type { SiteFacts } from '../frame/SiteFacts'
import type { SiteListing } from '../frame/SiteListings'
import type { SiteName } from '../frame/SiteName'

const SELLER_ROUTE = '/_sellers/:username'
const APPROVALS_PATH = '/_approvals'

/**
 * The encoding keeps a name within one path segment: "a/b" becomes "/_sellers/a%2Fb", which still
 * matches `:username`.
 */
export function sellerPath(username: string): string {
  return `/_sellers/${encodeURIComponent(username)}`
}

/** The site's front page, and each seller's page with the live listings and the refusal switches. */
export function sellerRoutes(site: SiteName, facts: SiteFacts, backend: Backend) {
  const accounts = backend.siteAccounts

  return new Hono()
    .on('GET', ['/', '/_sellers'], (c) => {
      const links = accounts.all(site).map(({ username }) => link(sellerPath(username), username))
      const content = html`<section><h1>Sellers</h1>${list(links, 'Nobody has logged in yet.')}</section>`
      return c.html(renderPage(facts, 'Sellers', content))
    })
    .get(SELLER_ROUTE, (c) => {
      const account = accounts.find(site, c.req.param('username'))
      return account ? c.html(renderSeller(facts, account, backend)) : c.notFound()
    })
    .post(SELLER_ROUTE, csrf(), async (c) => {
      const account = accounts.find(site, c.req.param('username'))
      if (!account) return c.notFound()
      const ticked = await c.req.parseBody()
      // A browser leaves an unticked checkbox out of the form, so a missing kind means its switch
      // is off. Starting from the site's own labels ignores form fields of any other name.
      const kinds = Object.keys(switchLabels(facts.switches)).filter((kind) => ticked[kind])
      accounts.setRefusals(
        account,
        kinds.map((kind) => ({ kind })),
      )
      // The 303 makes the browser load the page with GET, so reloading it does not send the form
      // again.
      return c.redirect(sellerPath(account.username), 303)
    })
    .post(`${APPROVALS_PATH}/:id`, csrf(), (c) => {
      const listing = backend.siteListings.find(site, c.req.param('id'))
      // The optional chaining covers an unknown id as well. A second approval of the same listing
      // also ends here, as the first has already made it live.
      if (listing?.status !== 'inReview') return c.notFound()
      backend.siteListings.update(listing, { status: 'live' })
      return c.redirect(sellerPath(listing.seller), 303)
    })
}

function renderSeller(site: SiteFacts, account: SiteAccount, { siteAccounts, siteListings }: Backend) {
  const listings = siteListings.of(account)
  const links = listings
    .filter(({ status }) => status === 'live')
    .map((listing) => link(siteListings.pathOf(listing), `${listing.title}, ${listing.price}`))
  // The set is typed by plain strings because `Object.entries` below gives its keys as strings.
  const switchedOn = new Set<string>(siteAccounts.refusalsOf(account).map(({ kind }) => kind))
  const switches = Object.entries(switchLabels(site.switches)).map(
    ([kind, label]) => html`<label class="tick">
      <input type="checkbox" name="${kind}" ${switchedOn.has(kind) ? 'checked' : ''} /> ${label}
    </label>`,
  )
  // The switches form has no action, so it posts to the address of the page itself, which is the
  // POST handler of the same route.
  return renderPage(
    site,
    account.username,
    html`
      <section><h1>Listings of ${account.username}</h1>${list(links, 'Nothing is for sale.')}</section>
      ${listings.filter(({ status }) => status === 'inReview').map(renderReview)}
      <form method="post">
        <h2>Refuse this seller’s requests</h2>
        ${switches}
        <button>Save switches</button>
      </form>`,
  )
}

function renderReview({ id, title }: SiteListing) {
  return html`<form method="post" action="${APPROVALS_PATH}/${id}">
    <h2>In review: ${title}</h2>
    <button class="quiet">Approve</button>
  </form>`
}

function link(path: string, text: string) {
  return html`<li><a href="${path}">${text}</a></li>`
}

/**
 * The entries are already `Html`, so the template inserts them without escaping them a second
 * time.
 */
function list(entries: Html[], whenEmpty: string) {
  return entries.length > 0 ? html`<ul>${entries}</ul>` : html`<p>${whenEmpty}</p>`
}
