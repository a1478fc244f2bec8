import { Hono } from 'hono'
import type { Backend } from '../Backend'
import { crossOrigin } from '../crossOrigin'
import { endpointGroups, ownAuthentication } from './endpointGroups'
import { parseQuery } from './parseQuery'
import type { Authenticate, WebApi } from './WebApi'
import { WebApiError } from './WebApiError'

const byIdToken: Authenticate = (request, { accounts }) =>
  accounts.findByAuthorization(request.header('Authorization'))

export function webApiServer(backend: Backend, groups = endpointGroups): WebApi {
  const api: WebApi = new Hono({ strict: false })

  api.use(crossOrigin, (c, next) => {
    const own = Object.entries(ownAuthentication).find(([prefix]) => c.req.path.startsWith(prefix))
    const seller = (own?.[1] ?? byIdToken)(c.req, backend)
    if (!seller) throw new WebApiError(401, 'Please log in again.')
    c.set('seller', { uid: seller.uid, region: seller.region })
    c.set('documents', backend.documents[seller.region])
    c.set('query', parseQuery(new URL(c.req.url).searchParams))
    return next()
  })

  for (const addEndpoints of groups) addEndpoints(api, backend)

  return api
    .notFound(({ req }) =>
      new WebApiError(404, `There is no endpoint ${req.method} ${req.path}.`).toResponse(),
    )
    .onError((error) => WebApiError.from(error).toResponse())
}
