/*
 * Adds a script to the home page that holds the logged-in user, in an older or a newer form
 * depending on the switches.
 */
import { type Context, Hono } from 'hono'
import { html } from 'hono/html'
import { addToSharedPage, nextDataScript, scriptJson } from '../frame/pageData'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'

/** The home page tells who is logged in. */
export const homePage: SiteCalls = () =>
  new Hono<SiteEnv>().get('/', (c, next) => addToSharedPage(c, next, userScript(c)))

function userScript({ var: { session, takeRefusal } }: Context<SiteEnv>) {
  const { id, username, email } = session?.account ?? {}
  // A visitor without a session gets an empty user, so the script is there either way.
  const user = session ? { id: Number(id), username, email } : {}

  if (takeRefusal('newHomePage')) {
    // The user is wrapped in layers: JSON, percent-encoding for the header value, JSON again for
    // the chunk, then the script. A reader has to undo them in the reverse order.
    const chunk = JSON.stringify([{ headers: { 'x-user-data': encodeURIComponent(JSON.stringify(user)) } }])
    return html`<script>(self.__next_f ??= []).push(${scriptJson([1, chunk])})</script>`
  }
  const data = takeRefusal('homePageWithoutData')
    ? {}
    : { props: { pageProps: {}, initialReduxState: { user } } }
  return nextDataScript(data)
}
