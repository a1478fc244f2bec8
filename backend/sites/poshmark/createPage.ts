import { html } from 'hono/html'
import { type Brand, renderPage } from '../../pages/renderPage'
import { scriptJson } from '../frame/pageData'
import type { SiteSession } from '../frame/SiteAccounts'
import { sessionSecret } from '../frame/sessionSecret'

/** The page that tells the app who is logged in. A name with "boutique" in it is a certified boutique. */
export function renderCreatePage(brand: Brand, session: SiteSession | undefined) {
  const state = session ? stateOf(session) : { ui: {} }
  return renderPage(
    brand,
    'Create a listing',
    html`<section><h1>Create a listing</h1><p>On this site listings are made from the app.</p></section>
      <script>window.__INITIAL_STATE__ = ${scriptJson(state)};</script>`,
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
