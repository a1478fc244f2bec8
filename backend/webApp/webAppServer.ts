/*
 * Serves the web pages that the app's links open. GET `/connect` redeems the one-time token and
 * shows either a consent form or the page that `redirect` names. Each consent form leaves an entry
 * in `openConsents` under a new ticket, and the POST takes that entry out to connect the
 * marketplace or report a refusal. Other addresses go to the public pages and then to the 404
 * notice.
 */
import { Hono } from 'hono'
import { lookUp } from '#/model/lookUp'
import type { Backend } from '../Backend'
import { renderNotice } from '../pages/renderPage'
import { randomId } from '../randomId'
import type { Seller } from '../Seller'
import { SITES } from '../sites/sites'
import { redeemOneTimeToken } from '../webApi/oneTimeTokens'
import { connectMarketplace, isWebAppMarketplace, type WebAppMarketplace } from './connectMarketplace'
import { APP_CALLBACK, renderConsent, renderReturn } from './connectPages'
import { publicPages } from './publicPages'
import { accountPage, importPage } from './sellerPages'
import { WEB_APP, type WebAppPage } from './WebAppPage'

/** By the path of a link's `redirect`, without its fragment. */
const PAGES: Record<string, WebAppPage> = { '/import-mobile': importPage, '/app/settings/': accountPage }

const STALE_LINK = 'This link is no longer valid. Please start again in the app.'

/**
 * These come from the redeemed link and stay on the server, so the posted form cannot change them.
 */
interface OpenConsent {
  seller: Seller
  marketplace: WebAppMarketplace
  country: string
}

/** It keeps no session, so a device's next seller can meet none: each visit brings its own one-time token. */
export function webAppServer(backend: Backend) {
  const openConsents = new Map<string, OpenConsent>()
  const notFound = renderNotice(WEB_APP, 'Page not found', 'There is nothing here.')

  return new Hono()
    .get('/connect', (c) => {
      const { token = '', userID, redirect = '', marketplace = '', callback, pfc = 'US' } = c.req.query()
      // Redeemed before the other checks, so a visit turned away for its `userID` spends the token
      // as well.
      const seller = redeemOneTimeToken(backend, token)
      const returnsToApp = callback === APP_CALLBACK

      // The stale link is reported to the app only if the callback is the app's own; otherwise the
      // seller just sees a notice.
      if (!seller || seller.uid !== userID) {
        return c.html(
          returnsToApp ? renderReturn(STALE_LINK) : renderNotice(WEB_APP, 'Link expired', STALE_LINK),
          401,
        )
      }
      if (returnsToApp && isWebAppMarketplace(marketplace)) {
        const ticket = randomId(40)
        openConsents.set(ticket, { seller, marketplace, country: pfc })
        return c.html(renderConsent(marketplace, ticket))
      }
      // `/import-mobile#done` finds the page `/import-mobile`. Apart from the fragment the match
      // is exact, so `/app/settings/` needs its last slash.
      const page = lookUp(PAGES, redirect.split('#')[0])
      return page ? c.html(page(seller, backend)) : c.notFound()
    })
    .post('/connect', async (c) => {
      const form = new URLSearchParams(await c.req.text())
      const ticket = form.get('ticket') ?? ''
      const consent = openConsents.get(ticket)
      if (!consent) return c.html(renderReturn(STALE_LINK), 401)
      // Removed before the answer is read, so a refusal uses up the ticket too. Nothing is awaited
      // between the lookup and this, so two posts cannot both take it.
      openConsents.delete(ticket)

      const { seller, marketplace, country } = consent
      const username = form.get('username')?.trim()
      // A username of blanks is empty after trimming and counts as a refusal, even with "Allow".
      if (form.get('answer') !== 'allow' || !username) {
        return c.html(renderReturn(`Tralix was not given access to your ${SITES[marketplace].name} account.`))
      }
      // `businessPolicies` goes by the field's presence in the form, whatever its value.
      connectMarketplace(backend, seller, marketplace, {
        username,
        country,
        businessPolicies: form.has('businessPolicies'),
      })
      return c.html(renderReturn())
    })
    .route('/', publicPages())
    .notFound((c) => c.html(notFound, 404))
}
