/*
 * Renders the two ends of connecting a marketplace: the form that asks for consent and the page
 * that leads back to the app. The form posts a hidden ticket and the pressed answer to `/connect`;
 * the return page carries the outcome in its link.
 */
import { html } from 'hono/html'
import { postToAppScript } from '../pages/postToAppScript'
import { renderPage } from '../pages/renderPage'
import { SITES } from '../sites/sites'
import type { WebAppMarketplace } from './connectMarketplace'
import { WEB_APP } from './WebAppPage'

/** The one return address that is followed: any other could lead the seller anywhere. */
export const APP_CALLBACK = 'tralix://connect'

/**
 * Both buttons are named `answer`, and the browser sends only the value of the one pressed.
 * `formnovalidate` lets the seller refuse without filling in the required username.
 */
export function renderConsent(marketplace: WebAppMarketplace, ticket: string) {
  const { name, consentFields } = SITES[marketplace]
  return renderPage(
    WEB_APP,
    `Connect ${name}`,
    html`<form method="post" action="/connect">
      <h1>Connect ${name}</h1>
      <p>Tralix asks to list, change and end listings in your ${name} account.</p>
      <input type="hidden" name="ticket" value="${ticket}" />
      <label>${name} username <input name="username" required autocapitalize="none" autocomplete="off" /></label>
      ${consentFields}
      <button name="answer" value="allow">Allow</button>
      <button name="answer" value="refuse" class="quiet" formnovalidate>Refuse</button>
      <p class="hint">Any name connects.</p>
    </form>
    ${postToAppScript}`,
  )
}

/** Sends the seller back to the app, which learns of `error`, or of success without one. */
export function renderReturn(error?: string) {
  // Encoding keeps the message one query value: `No access` becomes `error=No%20access`.
  const link = error ? `${APP_CALLBACK}/failed?error=${encodeURIComponent(error)}` : `${APP_CALLBACK}/success`
  const title = error ? 'Not connected' : 'Connected'
  // The script reads the link from the anchor. A page with an opener posts it, and one without
  // goes there itself.
  return renderPage(
    WEB_APP,
    title,
    html`<section>
        <h1>${title}</h1>
        <p>${error ?? 'Your account is ready to use in the app.'}</p>
        <a id="return" class="button" href="${link}">Back to the app</a>
      </section>
      ${postToAppScript}
      <script>
        const link = document.getElementById('return').href
        if (window.opener) postToApp(link)
        else location.href = link
      </script>`,
  )
}
