import type { MarketplaceSite } from '#/core/settings/marketplaceOrigins'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { Listing } from '#/model/item/Listing'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import type { SiteListing } from '../../../backend/sites/frame/SiteListings'
import type { SiteAccountClient } from '../../support/siteAccount'

/** What the tests must know of a marketplace that is listed on with the seller's own session. */
export interface ContractRow<Site extends Marketplace = Marketplace> {
  /** The hosts that may see its session. */
  hosts: MarketplaceSite[]
  /** What the demo dress lacks to be listed. */
  listing: Partial<Listing<Site>>
  /** Left out: one. */
  fewestPhotos?: number
  /** What of that only the account can give, such as one of its addresses. */
  specificsOf?(accountId: string): Listing<Site>['marketplaceSpecifics']
  /** The two requests that must leave once, each told as in a refusal: by a text that no request before it holds. */
  requests: { list: string; delist: string }
  /** What the listing's page says of the dress. */
  shows: string[]
  /** Left out: "US". */
  countryCode?: 'US' | 'UK'
  /** Where the marketplace has words of its own for these. */
  rateLimitMessage?: string
  noIdentifierMessage?: string
  /** Where the listing's address is not the page that buyers see. */
  pageOf?(onSite: SiteListing): string
  /** What the handler needs beside the session, such as the address of a store. */
  context?(account: SiteAccountClient): Partial<MarketplaceHandlerContext>
}
