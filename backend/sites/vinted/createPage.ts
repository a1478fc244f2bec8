/*
 * Renders the page for selling an item, with the session's facts in one of two script forms. Both
 * forms take them from factsOf, so the user and the two secrets are the same whichever is served.
 * The API later compares those secrets with the headers of its calls.
 */
import { html } from 'hono/html'
import { type Brand, type Html, renderPage } from '../../pages/renderPage'
import { nextDataScript, scriptJson } from '../frame/pageData'
import type { SiteSession } from '../frame/SiteAccounts'
import { sessionSecret } from '../frame/sessionSecret'

/** The page that tells the app who is logged in, by one of the two scripts below. */
export const renderCreatePage = (brand: Brand, script?: Html) =>
  renderPage(
    brand,
    'Sell an item',
    html`<section><h1>Sell an item</h1><p>On this site listings are made from the app.</p></section>${script}`,
  )

function factsOf(session: SiteSession) {
  const { id, username, email } = session.account
  return {
    user: { id: Number(id), login: username, email, country_code: 'UK', currency: 'GBP' },
    anonId: sessionSecret(session, 'anon'),
    envs: { CSRF_TOKEN: sessionSecret(session, 'csrf') },
  }
}

export function pageDataScript(session: SiteSession): Html {
  const { user, anonId, envs } = factsOf(session)
  // The state is a JSON string inside the page data, so a reader has to parse it a second time.
  const initialState = JSON.stringify({ session: { user: { ...user, anon_id: anonId } } })
  const data = { props: { pageProps: { initialState, _app: { envs } } } }
  return nextDataScript(data)
}

export function streamedScript(session: SiteSession): Html {
  const { user, anonId, envs } = factsOf(session)
  const props = { sessionProps: { initialSessionData: { user, anonId } }, envsProps: { envs } }
  // Each row is a number, a colon, JSON and a line break. The facts are the props of the element
  // nested in row 2.
  const rows = `1:["$","head",null,{}]\n2:${JSON.stringify(['$', 'body', null, { children: ['$', '$L3', null, props] }])}\n`
  return html`<script>self.__next_f = []</script><script>self.__next_f.push(${scriptJson([1, rows])})</script>`
}
