import { html, raw } from 'hono/html'
import { APP_ORIGINS } from '../ownAddresses'

/**
 * Gives a page `postToApp(text)`, which reaches the app around it: the phone's web view, or the
 * browser window that framed or opened the page, if that window is the app's.
 */
export const postToAppScript = html`<script>
  function postToApp(text) {
    if (window.ReactNativeWebView) return window.ReactNativeWebView.postMessage(text)
    const app = window.parent === window ? window.opener : window.parent
    for (const origin of ${raw(JSON.stringify(APP_ORIGINS))}) app?.postMessage(text, origin)
  }
</script>`
