import type { HttpBindings } from '@hono/node-server'
import type { Hono } from 'hono'
import type { Backend } from '../../Backend'
import type { Refusal, RefusalKind } from './Refusal'
import type { SiteSession } from './SiteAccounts'

export interface SiteEnv {
  Bindings: HttpBindings
  Variables: {
    /** Absent when nobody is logged in, or the session has expired. */
    session: SiteSession | undefined
    /** For the refusals that each site words in its own way: "validationError" and "refusedPhoto". */
    takeRefusal(kind: RefusalKind): Refusal | undefined
  }
}

/** The calls that a marketplace's adapter makes. Paths are written without a closing "/". */
export type SiteCalls = (backend: Backend) => Hono<SiteEnv>
