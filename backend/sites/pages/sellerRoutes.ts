import { Hono } from 'hono'
import { csrf } from 'hono/csrf'
import { html } from 'hono/html'
import type { Backend } from '../../Backend'
import { type Html, renderPage } from '../../pages/renderPage'
import { isRefusalKind, REFUSALS } from '../frame/Refusal'
import type { SiteAccount } from '../frame/SiteAccounts'
import { SITES, type SiteName } from '../frame/siteCatalogue'

const SELLER_ROUTE = '/_sellers/:username'

export function sellerPath(username: string): string {
  return `/_sellers/${encodeURIComponent(username)}`
}

/** The site's front page, and each seller's page with the live listings and the refusal switches. */
export function sellerRoutes(site: SiteName, backend: Backend) {
  const accounts = backend.siteAccounts

  return new Hono()
    .get('/', (c) => {
      const links = accounts.all(site).map(({ username }) => link(sellerPath(username), username))
      const content = html`<section><h1>Sellers</h1>${list(links, 'Nobody has logged in yet.')}</section>`
      return c.html(renderPage(SITES[site], 'Sellers', content))
    })
    .get(SELLER_ROUTE, (c) => {
      const account = accounts.find(site, c.req.param('username'))
      return account ? c.html(renderSeller(account, backend)) : c.notFound()
    })
    .post(SELLER_ROUTE, csrf(), async (c) => {
      const account = accounts.find(site, c.req.param('username'))
      if (!account) return c.notFound()
      const kinds = Object.keys(await c.req.parseBody()).filter(isRefusalKind)
      accounts.setRefusals(
        account,
        kinds.map((kind) => ({ kind })),
      )
      return c.redirect(sellerPath(account.username), 303)
    })
}

function renderSeller(account: SiteAccount, { siteAccounts, siteListings }: Backend) {
  const site = SITES[account.site]
  const links = siteListings
    .of(account)
    .filter(({ status }) => status === 'live')
    .map(({ id, title, price }) => link(site.listingPath(id), `${title}, ${price}`))
  const switchedOn = new Set<string>(siteAccounts.refusalsOf(account).map(({ kind }) => kind))
  const switches = Object.entries(REFUSALS).map(
    ([kind, label]) => html`<label class="tick">
      <input type="checkbox" name="${kind}" ${switchedOn.has(kind) ? 'checked' : ''} /> ${label}
    </label>`,
  )
  return renderPage(
    site,
    account.username,
    html`
      <section><h1>Listings of ${account.username}</h1>${list(links, 'Nothing is for sale.')}</section>
      <form method="post">
        <h2>Refuse this seller’s requests</h2>
        ${switches}
        <button>Save switches</button>
      </form>`,
  )
}

function link(path: string, text: string) {
  return html`<li><a href="${path}">${text}</a></li>`
}

function list(entries: Html[], whenEmpty: string) {
  return entries.length > 0 ? html`<ul>${entries}</ul>` : html`<p>${whenEmpty}</p>`
}
