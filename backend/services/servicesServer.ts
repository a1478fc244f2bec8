/*
 * Plays several outside services for one backend in a single Hono app. What is posted to a
 * recording service goes into that service's inbox, and the HTML and JSON routes read the same
 * inbox back, narrowed by the seller in the query. The flag and computer routes work through the
 * backend. The inboxes and the map of emails belong to one call of the function, so a new server
 * starts with both empty.
 */
import { Hono } from 'hono'
import { csrf } from 'hono/csrf'
import { FEATURES_FLAGS } from '#/core/flags/featureFlags'
import type { Backend } from '../Backend'
import { crossOrigin } from '../crossOrigin'
import { switchComputer } from '../detection/computer'
import { setupOf } from '../detection/DetectionSetup'
import { Inbox, RECORDING_SERVICES, type RecordingService, type ServiceRecord } from './Inbox'
import { placeSearch } from './placeSearch'
import { type FlagSwitches, SellerFlags } from './SellerFlags'
import { computerPage, flagsPage, messengerPage, overviewPage, recordsPage } from './servicePages'

interface FlagUser {
  id: string
  attributes?: { email?: string }
}

/** Stands in for the outside services: records what the app sends, decides the flags and finds places. */
export function servicesServer(backend: Backend) {
  const app = new Hono()
  const flags = new SellerFlags(backend)
  const emailByUid = new Map<string, string>()
  const inboxes = new Map<RecordingService, Inbox>()

  for (const service of RECORDING_SERVICES) {
    const inbox = new Inbox()
    inboxes.set(service, inbox)
    // Hono runs handlers in the order they are registered, so this must come before the routes on
    // the same path. The .json path below is a different path and does not pass through it.
    app.use(`/${service}`, crossOrigin)
    app.post(`/${service}`, async (c) => {
      inbox.add((await c.req.json<{ records: ServiceRecord[] }>()).records)
      return c.body(null, 204)
    })
    app.get(`/${service}`, (c) => c.html(recordsPage(service, inbox.list(c.req.query('seller')))))
    app.get(`/${service}.json`, (c) => c.json(inbox.list(c.req.query('seller'))))
  }

  app.use('/flags', crossOrigin)
  app.post('/flags', async (c) => {
    const { users } = await c.req.json<{ users: FlagUser[] }>()
    // An empty email falls back to the id as well, which ?? would not do.
    for (const { id, attributes } of users) emailByUid.set(id, attributes?.email || id)
    // Makes one pair of id and flag values for each user, with each enabled key translated through
    // FEATURES_FLAGS. Object.fromEntries then keys them by id, so a user sent twice appears once
    // in the answer.
    const enabled = users.map(({ id }) => [id, flags.enabledKeys(id).map((key) => FEATURES_FLAGS[key])])
    return c.json({ enabled: Object.fromEntries(enabled) })
  })

  app.get('/flags/:uid', (c) => {
    const uid = c.req.param('uid')
    return c.html(flagsPage(emailByUid.get(uid) ?? uid, flags.enabledKeys(uid)))
  })
  app.post('/flags/:uid', csrf(), async (c) => {
    // A form without any field called on gives an empty list here, not an error.
    flags.enableOnly(c.req.param('uid'), (await c.req.formData()).getAll('on').map(String))
    // With a 303 the browser loads the same path by GET, so reloading the page does not post the
    // form again.
    return c.redirect(c.req.path, 303)
  })
  app.patch('/flags/:uid', async (c) => {
    flags.switch(c.req.param('uid'), await c.req.json<FlagSwitches>())
    return c.body(null, 204)
  })

  app.get('/computer/:uid', (c) => {
    const seller = backend.accounts.get(c.req.param('uid'))
    if (!seller) return c.notFound()
    return c.html(computerPage(seller.email, Boolean(setupOf(backend, seller).isComputerOn)))
  })
  app.post('/computer/:uid', csrf(), async (c) => {
    const seller = backend.accounts.get(c.req.param('uid'))
    if (!seller) return c.notFound()
    switchComputer(backend, seller, (await c.req.formData()).has('on'))
    return c.redirect(c.req.path, 303)
  })

  app.route('/', placeSearch)
  app.get('/chat/messenger', (c) => c.html(messengerPage()))
  app.get('/', (c) => c.html(overviewPage((service) => inboxes.get(service)?.list().length ?? 0, emailByUid)))
  return app
}
