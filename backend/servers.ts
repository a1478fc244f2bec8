/*
 * Maps local services to functions that take the back end and return the server for that service.
 * Entries are optional in the type, so a caller has to allow for a service that has none.
 */
import type { Hono } from 'hono'
import type { LocalService } from '#/core/settings/localPorts'
import type { Backend } from './Backend'
import { documentsServer } from './firebase/documents/documentsServer'
import { firebaseServer } from './firebase/firebaseServer'
import { photosServer } from './photos/photosServer'
import { servicesServer } from './services/servicesServer'
import { sitesServer } from './sites/sitesServer'
import { webApiServer } from './webApi/webApiServer'
import { webAppServer } from './webApp/webAppServer'

export type Server = Pick<Hono, 'fetch'>

/** What answers on each port. */
export const servers: { [Service in LocalService]?: (backend: Backend) => Server } = {
  firebase: firebaseServer,
  // Both documents servers work on the same back end and differ only in the second argument.
  documentsUs: (backend) => documentsServer(backend, 'us'),
  documentsEu: (backend) => documentsServer(backend, 'eu'),
  webApi: webApiServer,
  photos: photosServer,
  sites: sitesServer,
  services: servicesServer,
  webApp: webAppServer,
}
