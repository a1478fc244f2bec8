import type { Hono, HonoRequest } from 'hono'
import type { Backend } from '../Backend'
import type { Documents } from '../firebase/documents/Documents'
import type { Seller } from '../Seller'
import type { Query } from './parseQuery'

export interface WebApiEnv {
  Variables: {
    seller: Seller
    /** The documents of the seller's region. */
    documents: Documents
    /** The address's query with its lists and records. */
    query: Query
  }
}

/** A group of endpoints adds its routes to this, by their whole paths. A slash at the end does not count. */
export type WebApi = Hono<WebApiEnv>

export type EndpointGroup = (api: WebApi, backend: Backend) => void

/** Who sent the request; nothing refuses it with 401. */
export type Authenticate = (request: HonoRequest, backend: Backend) => Seller | undefined
