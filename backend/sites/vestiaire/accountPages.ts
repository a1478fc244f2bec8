/*
 * Serves the pages of a logged-in Vestiaire seller: the account page, the script it loads and the
 * form of a draft. The options and the locale that these scripts announce are the same constants
 * that firstApi.ts demands back with each call. extractionEndpoints.ts reads the form, so its ids,
 * classes and attributes are a contract between the two.
 */
import { Hono } from 'hono'
import { html, raw } from 'hono/html'
import { renderPage } from '../../pages/renderPage'
import type { SiteEnv } from '../frame/SiteCalls'
import type { SiteListings } from '../frame/SiteListings'
import { Drafts, kindOf } from './Drafts'
import { type Choice, type DraftField, fieldsOf, photosOf } from './vestiaireFields'

/** What the account's script tells a page to send with every call of the first API. */
export const API_OPTIONS = { v: '2', client: 'web' }

export const LOCALE = { currency: 'USD', language: 'us', site: '6' }

/**
 * Both the address in the account page and the route that serves the script.
 */
const ACCOUNT_MODULE = '/static/js_module_moncompte.1a.js'

/**
 * `raw` keeps the quotes from being escaped; it fits here because the values are constants of this
 * module.
 */
const LOCALE_SCRIPT = raw(
  `var VDC_Locale_Currency = '${LOCALE.currency}', VDC_Locale_Language_With_Variation = '${LOCALE.language}', VDC_Locale_Region = '${LOCALE.site}';`,
)

/** The pages that only a seller who is logged in sees. */
export function accountPages(listings: SiteListings) {
  return new Hono<SiteEnv>()
    .get('/my-account.shtml', (c) => {
      if (!c.var.session) return c.redirect('/login/')
      const content = html`<script src="${ACCOUNT_MODULE}"></script>
        <script>${LOCALE_SCRIPT}</script>
        <section><h1>My account</h1><p>Logged in as ${c.var.session.account.username}</p></section>`
      return c.html(renderPage(c.var.site, 'My account', content))
    })
    .get(ACCOUNT_MODULE, (c) => {
      // With the options above this gives `v:'2'` and `client:'web'`, which the script joins to
      // `options:{v:'2',client:'web'}`.
      const options = Object.entries(API_OPTIONS).map(([name, value]) => `${name}:'${value}'`)
      const script = `var VDC={};VDC.API={url:'/api/',options:{${options.join(',')}}};`
      return c.body(script, 200, { 'Content-Type': 'text/javascript' })
    })
    .get('/submit-an-item.shtml', (c) => {
      if (!c.var.session) return c.redirect('/login/')
      // A submitted draft still shows its form; a deleted or foreign one ends in the 404.
      const draft = new Drafts(listings, c.var.session.account).find(c.req.query('id'))
      if (!draft) return c.notFound()
      const content = html`<form id="deposit">
        <h1>Sell an item</h1>
        <ol>${photosOf(kindOf(draft)).map((name) => html`<li class="photo">${name}</li>`)}</ol>
        ${fieldsOf(kindOf(draft)).map(renderField)}
      </form>`
      return c.html(renderPage(c.var.site, 'Sell an item', content))
    })
}

const renderChoices = (choices: Choice[] = []) =>
  choices.map(({ id, label }) => html`<option value="${id}">${label}</option>`)

/**
 * Units make a select with one group for each unit, plain choices a select without groups, and
 * neither makes a free input. The limit is 1 unless the field sets another.
 */
function renderField({ name, label, isRequired, choices, limit = 1, units }: DraftField) {
  const attributes = html`name="${name}" data-limit="${limit}" ${isRequired ? 'required' : ''}`
  const groups = units?.map(
    (unit) =>
      html`<optgroup label="${unit.label}" data-id="${unit.id}">${renderChoices(unit.choices)}</optgroup>`,
  )
  const control =
    groups || choices
      ? html`<select ${attributes}>${groups ?? renderChoices(choices)}</select>`
      : html`<input ${attributes} />`
  // The span must stand directly before the control, as the reader takes the field's name from the
  // element just before it.
  return html`<label><span>${label}</span>${control}</label>`
}
