import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { siteOfAddress } from '#/core/settings/siteOfAddress'
import { APP_ORIGINS } from '../ownAddresses'
import { requestSite, type SiteCall } from './requestSite'

/**
 * Makes the browser build's marketplace requests, whose Cookie, Origin and Referer headers a page may not set.
 * Request and answer each travel as a form: `head` is a JSON text, `body` the bytes.
 */
export function relay() {
  return new Hono().use(cors({ origin: APP_ORIGINS })).post('/', async (c) => {
    if (!APP_ORIGINS.includes(c.req.header('origin') ?? '')) return c.text('It serves the app alone.', 403)

    const parcel = await c.req.formData()
    const { url, method, headers }: SiteCall = JSON.parse(String(parcel.get('head')))
    if (!siteOfAddress(url)) return c.text('The address is not a marketplace of the settings.', 403)

    const sent = parcel.get('body')
    const body = sent ? new Uint8Array(await new Response(sent).arrayBuffer()) : undefined
    const answer = await requestSite({ url, method, headers, body }).catch(() => undefined)
    if (!answer) return c.text('The marketplace did not answer.', 502)

    const { body: answerBody, ...head } = answer
    const reply = new FormData()
    reply.set('head', JSON.stringify(head))
    reply.set('body', new Blob([answerBody]))
    return new Response(reply)
  })
}
