import { html, raw } from 'hono/html'
import { APP_ORIGINS } from '../ownAddresses'

/**
 * Gives a page `postToApp(text)`, which reaches the app around it: the phone's web view, or the
 * browser window that framed or opened the page, if that window is the app's. In a window of its
 * own, the first page needs the script too.
 */
export const postToAppScript = html`<script>
  const appOrigins = ${raw(JSON.stringify(APP_ORIGINS))}
  const cameFrom = appOrigins.find((origin) => document.referrer.startsWith(origin + '/'))
  // A window's later pages cannot tell who opened it.
  if (window.opener && cameFrom) sessionStorage.appOrigin = cameFrom

  function postToApp(text) {
    if (window.ReactNativeWebView) return window.ReactNativeWebView.postMessage(text)
    const app = window.parent === window ? window.opener : window.parent
    const known = window.opener ? sessionStorage.appOrigin : location.ancestorOrigins?.[0] ?? cameFrom
    // The browser drops a message for the wrong origin, with a warning.
    for (const origin of appOrigins) if (!known || origin === known) app?.postMessage(text, origin)
  }
</script>`
