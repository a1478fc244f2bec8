import { Hono } from 'hono'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import { accountPages } from './accountPages'
import { firstApi } from './firstApi'
import { secondApi } from './secondApi'

/** The second API's host knows no cookies and the other no header, so each finds only its own session. */
export const vestiaireCalls: SiteCalls = ({ siteListings: listings }) =>
  new Hono<SiteEnv>()
    .route('/', accountPages(listings))
    .route('/api', firstApi(listings))
    .route('/', secondApi(listings))
