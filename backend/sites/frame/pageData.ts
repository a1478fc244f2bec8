import type { Context, Next } from 'hono'
import { html, raw } from 'hono/html'
import type { Html } from '../../pages/renderPage'

/** JSON that cannot end the script element in which it stands. */
export const scriptJson = (value: unknown) => raw(JSON.stringify(value).replaceAll('<', '\\u003c'))

/** The script in which a page that is made with Next.js holds its data. */
export const nextDataScript = (data: object): Html =>
  html`<script id="__NEXT_DATA__" type="application/json">${scriptJson(data)}</script>`

/** For a site's own page that is the shared one at its address, with markup that its adapter reads. */
export async function addToSharedPage(c: Context, next: Next, markup: Html): Promise<void> {
  await next()
  const [page, added] = [await c.res.text(), await markup]
  c.res = new Response(
    page.replace('</body>', (end) => added + end),
    c.res,
  )
}
