/*
 * Answers the requests by which the app lists on Facebook: a page that carries a token, the upload
 * of a photo, and the stored queries. All of them need a session, and both posts must also send
 * the page's token back as `fb_dtsg`. A query is chosen by its `doc_id` and handed the account,
 * the listings and the means to ask for a refusal.
 */
import { Hono } from 'hono'
import { createMiddleware } from 'hono/factory'
import { html } from 'hono/html'
import { lookUp } from '#/model/lookUp'
import { FACEBOOK } from '#/model/marketplaces/constants/facebook'
import { renderPage } from '../../pages/renderPage'
import { scriptJson } from '../frame/pageData'
import { receivePhoto } from '../frame/receivePhoto'
import type { SiteSession } from '../frame/SiteAccounts'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import { sessionSecret } from '../frame/sessionSecret'
import { errorText, guardedText } from './answers'
import { MARKETPLACE_ID } from './listing'
import { STORED_QUERIES } from './storedQueries'

type FacebookEnv = SiteEnv & { Variables: { session: SiteSession } }

/**
 * The token is worked out afresh for the page and for each check, so it must depend on nothing but
 * the session.
 */
const pageToken = (session: SiteSession) =>
  `${sessionSecret(session, 'dtsg').slice(0, 15)}:17:${session.account.id}`

const signedIn = createMiddleware<SiteEnv>(async (c, next) =>
  c.var.session ? next() : c.redirect(`/login/?next=${encodeURIComponent(c.req.path)}`),
)

/**
 * Must come after `signedIn`, since it reads the session without checking that there is one. The
 * handlers can parse the body again because Hono keeps it.
 */
const withPageToken = createMiddleware<FacebookEnv>(async (c, next) => {
  const { fb_dtsg } = await c.req.parseBody()
  return fb_dtsg === pageToken(c.var.session) ? next() : errorText('The page has expired. Please reload it.')
})

export const facebookCalls: SiteCalls = ({ siteListings: listings }) =>
  new Hono<SiteEnv>()
    .get('/marketplace/create/item', signedIn, (c) => {
      // When the refusal applies, the page is still served, but with an empty token.
      const token = c.var.session && !c.var.takeRefusal('missingToken') ? pageToken(c.var.session) : ''
      return c.html(
        renderPage(
          c.var.site,
          'Item for sale',
          html`<section><h1>Item for sale</h1><p>On this site listings are made from the app.</p></section>
            <script type="application/json">${scriptJson(['DTSGInitialData', [], { token }])}</script>`,
        ),
      )
    })
    .post('/ajax/react_composer/attachments/photo/upload', signedIn, withPageToken, async (c) => {
      const { fb_dtsg, profile_id, target_id, farr } = await c.req.parseBody()
      // The token is expected in the address as well as in the body, and the upload must name the
      // asking account and the marketplace.
      const isInOrder =
        c.env.host.name === 'facebook-upload' &&
        c.req.query('fb_dtsg') === fb_dtsg &&
        profile_id === c.var.session.account.id &&
        target_id === MARKETPLACE_ID
      // The order matters: the refusal is asked for only when the request is in order, and the
      // photo is received only when there is no refusal.
      const photoID = isInOrder && !c.var.takeRefusal('refusedPhoto') && (await receivePhoto(listings, farr))
      return photoID
        ? c.text(guardedText({ payload: { photoID } }))
        : errorText('Your photo could not be posted.')
    })
    .post('/api/graphql', signedIn, withPageToken, async (c) => {
      const { doc_id, variables, fb_api_req_friendly_name } = await c.req.parseBody<Record<string, string>>()
      const isFromOwnPage =
        c.req.header('origin') === FACEBOOK.baseUrl &&
        c.req.header('x-fb-friendly-name') === fb_api_req_friendly_name
      const resolve = lookUp(STORED_QUERIES, doc_id)
      if (!isFromOwnPage || !resolve || !variables) return errorText('The request is not valid.')

      const { session, takeRefusal } = c.var
      // The variables arrive as JSON text. A resolver reports a failure inside its answer, so that
      // too goes out as ordinary JSON.
      return c.json(resolve(JSON.parse(variables), { account: session.account, listings, takeRefusal }))
    })
