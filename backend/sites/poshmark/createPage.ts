import { html, raw } from 'hono/html'
import { renderPage } from '../../pages/renderPage'
import type { SiteSession } from '../frame/SiteAccounts'
import { sessionSecret } from '../frame/sessionSecret'
import { SITES } from '../frame/siteCatalogue'

/** The page that tells the app who is logged in. A name with "boutique" in it is a certified boutique. */
export function renderCreatePage(session: SiteSession | undefined) {
  const state = session ? stateOf(session) : { ui: {} }
  const script = raw(JSON.stringify(state).replaceAll('<', '\\u003c'))
  return renderPage(
    SITES.poshmark,
    'Create a listing',
    html`<section><h1>Create a listing</h1><p>On this site listings are made from the app.</p></section>
      <script>window.__INITIAL_STATE__ = ${script};</script>`,
  )
}

function stateOf(session: SiteSession) {
  const { id, username, email } = session.account
  return {
    csrf: sessionSecret(session, 'csrf'),
    ui: {
      jwt: session.cookies.jwt,
      uid: id,
      dh: username,
      em: email,
      retailer_state: username.includes('boutique') ? 'c' : null,
    },
  }
}
