/*
 * Logs a visitor in to a site and lets the app know of the session's cookies. The login page posts
 * to `/_login`, which opens the account, sets the cookies and redirects to the welcome page with
 * the same cookies in the address's fragment. There a script hands them on if the page runs inside
 * a frame.
 */
import { Hono } from 'hono'
import { setCookie } from 'hono/cookie'
import { html } from 'hono/html'
import { postToAppScript } from '../../pages/postToAppScript'
import { renderPage } from '../../pages/renderPage'
import { randomId } from '../../randomId'
import { cookieText, type SiteAccounts } from '../frame/SiteAccounts'
import type { SiteLogin } from '../frame/SiteFacts'
import type { SiteName } from '../frame/SiteName'
import { SITES } from '../sites'

const REFUSED_PASSWORD = 'wrong'
const LOGIN_PATH = '/_login'
const WELCOME_PATH = '/_welcome'
/**
 * `maxAge` counts in seconds: 365 days make 31536000.
 */
const LASTING = { path: '/', maxAge: 365 * 24 * 60 * 60 }

export function loginRoutes(site: SiteName, login: SiteLogin, accounts: SiteAccounts) {
  return new Hono()
    .on('GET', login.paths, (c) => {
      // The app's cookie watcher reports a change of cookies, but not a page's very first ones.
      setCookie(c, 'visitor', randomId(), LASTING)
      return c.html(renderLogin(site))
    })
    .post(LOGIN_PATH, async (c) => {
      const { username, password } = await c.req.parseBody()
      if (typeof username !== 'string' || !/^\s*[^\s@]/.test(username) || password === REFUSED_PASSWORD) {
        return c.html(renderLogin(site, 'The username or password is not correct.'), 401)
      }
      const session = accounts.logIn(accounts.open(site, username))
      // The cookies have to be set before the redirect is made, so that its response carries them.
      for (const [name, value] of Object.entries(session.cookies)) setCookie(c, name, value, LASTING)
      // A browser does not send the fragment to the server, so this copy of the cookies reaches
      // only the welcome page's script. That script undoes the encoding, so the two must change
      // together.
      return c.redirect(`${WELCOME_PATH}#${encodeURIComponent(cookieText(session))}`, 303)
    })
    .get(WELCOME_PATH, (c) => c.html(renderWelcome(site)))
}

/**
 * Without a refusal the alert is left out, which is how the page first appears; a failed login
 * draws it again with the message.
 */
function renderLogin(site: SiteName, refusal?: string) {
  const brand = SITES[site]
  return renderPage(
    brand,
    'Log in',
    html`
      <form method="post" action="${LOGIN_PATH}">
        <h1>Log in to ${brand.name}</h1>
        ${refusal && html`<p role="alert">${refusal}</p>`}
        <label>Username or email <input name="username" required autocapitalize="none" autocomplete="off" /></label>
        <label>Password <input name="password" type="password" required autocomplete="off" /></label>
        <button>Log in</button>
        <p class="hint">Any name logs in, with any password except “${REFUSED_PASSWORD}”.</p>
      </form>`,
  )
}

function renderWelcome(site: SiteName) {
  // `postToAppScript` has to stand before the inline script, which calls `postToApp` as soon as it
  // is read. Outside a frame `window.parent` is the window itself, and nothing is posted.
  return renderPage(
    SITES[site],
    'Welcome back',
    html`
      <section><h1>Welcome back</h1><p role="status">You are logged in.</p></section>
      ${postToAppScript}
      <script>
        // A phone's app reads the cookies itself. A frame of another site may not even keep them.
        if (window.parent !== window) postToApp('Cookie: ' + decodeURIComponent(location.hash.slice(1)))
      </script>`,
  )
}
