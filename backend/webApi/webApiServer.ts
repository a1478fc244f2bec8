/*
 * Builds the web API on a backend: control routes first, then two layers of middleware, then the
 * endpoint groups. The first layer finds the seller and puts the seller, the region's documents
 * and the parsed query into the context, where endpoints read them. The second records the request
 * and lets a fault act on it. Hono runs handlers in the order they were added, so the control
 * routes need no login while the groups' endpoints do.
 */
import { Hono } from 'hono'
import type { Backend } from '../Backend'
import { CONTROLS_PATH } from '../controls/controlProtocol'
import { controlRoutes } from '../controls/controlRoutes'
import { underFaults } from '../controls/underFaults'
import { crossOrigin } from '../crossOrigin'
import { endpointGroups, ownAuthentication } from './endpointGroups'
import { parseQuery } from './parseQuery'
import type { Authenticate, WebApi } from './WebApi'
import { WebApiError } from './WebApiError'

const byIdToken: Authenticate = (request, { accounts }) =>
  accounts.findByAuthorization(request.header('Authorization'))

export function webApiServer(backend: Backend, groups = endpointGroups): WebApi {
  const api: WebApi = new Hono({ strict: false })

  api.route(CONTROLS_PATH, controlRoutes(backend))

  api.use(crossOrigin, (c, next) => {
    // The first prefix that matches the path brings its own authentication; other paths go by the
    // ID token.
    const own = Object.entries(ownAuthentication).find(([prefix]) => c.req.path.startsWith(prefix))
    const seller = (own?.[1] ?? byIdToken)(c.req, backend)
    if (!seller) throw new WebApiError(401, 'Please log in again.')
    c.set('seller', { uid: seller.uid, region: seller.region })
    c.set('documents', backend.documents[seller.region])
    c.set('query', parseQuery(new URL(c.req.url).searchParams))
    return next()
  })

  api.use(async (c, next) => {
    const { uid } = c.var.seller
    // Recorded before any fault applies, so a request that a fault refuses is on record too.
    await backend.requests.add(uid, c.req)
    c.res = await underFaults(c, {
      faults: backend.faults,
      uid,
      target: { path: c.req.path, method: c.req.method },
      // `next()` itself gives no response; Hono leaves it in `c.res`, which is read afterwards.
      act: () => next().then(() => c.res),
      refuse: (status, message) => new WebApiError(status, message).toResponse(),
    })
  })

  for (const addEndpoints of groups) addEndpoints(api, backend)

  return api
    .notFound(({ req }) =>
      new WebApiError(404, `There is no endpoint ${req.method} ${req.path}.`).toResponse(),
    )
    .onError((error) => WebApiError.from(error).toResponse())
}
