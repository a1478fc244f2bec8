/*
 * Two pages for a seller whom the link's token has identified: one posts messages to the app, the
 * other names the account. In the first, `tell('import-finished')` posts the text
 * `{"type":"import-finished"}`, through the `postToApp` that the shared script before it provides.
 */
import { html } from 'hono/html'
import { postToAppScript } from '../pages/postToAppScript'
import { renderNotice, renderPage } from '../pages/renderPage'
import { WEB_APP, type WebAppPage } from './WebAppPage'

/** It imports nothing: it only sends the app the messages that the real page sends. */
export const importPage: WebAppPage = () =>
  renderPage(
    WEB_APP,
    'Import',
    html`<section>
        <h1>Import your listings</h1>
        <p class="hint">This page stands in for /import-mobile. It imports nothing; its buttons tell the app what the real page would.</p>
        <button class="quiet" onclick="tell('connect-marketplaces')">Connect marketplaces</button>
        <button onclick="tell('import-finished')">Finish the import</button>
      </section>
      ${postToAppScript}
      <script>
        const tell = (type) => postToApp(JSON.stringify({ type }))
      </script>`,
  )

/**
 * The email is looked up by uid when the page is drawn.
 */
export const accountPage: WebAppPage = ({ uid }, { accounts }) =>
  renderNotice(WEB_APP, 'Your account', `Signed in as ${accounts.get(uid)?.email}.`)
