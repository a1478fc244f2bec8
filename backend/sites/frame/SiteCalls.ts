import type { HttpBindings } from '@hono/node-server'
import type { Hono } from 'hono'
import type { Backend } from '../../Backend'
import type { Refusal } from './Refusal'
import type { SiteSession } from './SiteAccounts'
import type { SiteFacts } from './SiteFacts'
import type { SiteHost } from './siteOfHost'

export interface SiteEnv {
  Bindings: HttpBindings & { host: SiteHost }
  Variables: {
    site: SiteFacts
    /** Absent when nobody is logged in, or the session has expired. */
    session: SiteSession | undefined
    /** For what the calls play themselves: "validationError", "refusedPhoto", own switches without an answer. */
    takeRefusal(kind: Refusal['kind']): Refusal | undefined
  }
}

/** The calls that a marketplace's adapter makes. Paths are written without a closing "/". */
export type SiteCalls = (backend: Backend) => Hono<SiteEnv>
