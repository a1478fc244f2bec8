/*
 * Renders the pages specific to Kidizen: the profile, the notice of a listed item and the errors
 * of a form. Values are placed through Hono's html tag, which escapes plain strings; those inside
 * the script go through scriptJson so that they stand there as literals.
 */
import { html } from 'hono/html'
import { type Brand, renderPage } from '../../pages/renderPage'
import { scriptJson } from '../frame/pageData'
import type { SiteSession } from '../frame/SiteAccounts'
import { sessionSecret } from '../frame/sessionSecret'

/** The page that tells the app who is logged in. */
export function renderProfile(brand: Brand, session: SiteSession) {
  const { id, username, email } = session.account
  // The meta tag holds the same secret that signedIn compares with a form's authenticity_token.
  // The id in the script has a space on either side, so a reader must trim it.
  return renderPage(
    brand,
    'Profile',
    html`<meta name="csrf-token" content="${sessionSecret(session, 'csrf')}" />
      <section>
        <h1>Profile</h1>
        <p data-test-profile-name>${username}</p>
        <a href="/users/${id}">My shop</a>
      </section>
      <script>
        window.KidAnalytics && KidAnalytics.identify(
          " ${id} ",
          ${scriptJson(username)},
          ${scriptJson(email)},
          "seller"
        )
      </script>`,
  )
}

export const renderListed = (brand: Brand, id: string) =>
  renderPage(
    brand,
    'Listed',
    html`<section><h1>Your item is listed</h1><a class="button" href="/items/${id}">View Listing</a></section>`,
  )

/**
 * Each message gets a paragraph of its own, in the order given.
 */
export const renderFormErrors = (brand: Brand, errors: string[]) =>
  renderPage(
    brand,
    'New item',
    html`<section>
      <h1>New item</h1>
      ${errors.map((error) => html`<p class="Error" role="alert" data-test-error>${error}</p>`)}
    </section>`,
  )
