import type { HonoRequest } from 'hono'
import type { MarketplaceSite } from '#/core/settings/marketplaceOrigins'
import type { Brand } from '../../pages/renderPage'
import type { SiteSwitch } from './Refusal'
import type { SiteName } from './SiteName'

/**
 * How a request names its session. A bearer token and a header hold the value of the session's first cookie; a
 * signature (`uploadSignature`) stands in the query or the form, for a storage that must not see the session.
 */
export type Credential = 'cookie' | 'bearer' | { header: string } | 'signature'

export interface SiteLogin {
  /** The log-in page and the sign-up page, which are one here. */
  paths: string[]
  /** What the marketplace sets at a log-in. The first one names the session. */
  cookies: [string, ...string[]]
  /** The hosts that take something else than cookies, and only that. */
  credentials?: Partial<Record<MarketplaceSite, Credential>>
  /** The account's identifier in a call that needs no session, so that the account's switches still meet it. */
  accountIdIn?(request: HonoRequest): string | undefined
}

/** What the frame needs to keep a site's accounts and listings, and to draw its shared pages. */
export interface SiteFacts extends Brand {
  /** The form of its listings' identifiers, where that is not twelve digits. */
  newListingId?(): string
  /** Where a listing's address holds words in place of its identifier: the text that they are made of. */
  slugOf?(listing: { id: string; title: string; seller: string }): string
  listingPath(slugOrId: string): string
  /** Absent where sellers connect through the web app. */
  login?: SiteLogin
  /** By kind: its own, and those shared ones that it words in its own way. */
  switches?: Record<string, SiteSwitch>
}

export type FactsOfSites = Record<SiteName, SiteFacts>
