import type { Item } from '#/model/item/Item'
import type { ItemImage } from '#/model/item/ItemImage'
import type { StoredListings } from '#/model/item/Listing'
import type { Category } from '#/model/taxonomy/category'
import type { Catalogue } from '../../catalogue/Catalogue'
import type { Country } from '../../catalogue/Country'
import type { FieldValue } from '../../catalogue/MarketplaceFields'
import type { DemoRow } from '../../demo/demoInventory'
import type { Html } from '../../pages/renderPage'
import type { EndpointGroup } from '../../webApi/WebApi'
import type { SiteAccount } from './SiteAccounts'
import type { SiteCalls } from './SiteCalls'
import type { SiteFacts, SiteLogin } from './SiteFacts'
import type { SiteListing } from './SiteListings'

/** What a demo item holds for a marketplace beyond the category, brand and size from its catalogue. */
export interface SiteDemo {
  /** To the fields that the category requires. */
  answers?(row: DemoRow, category: Category, listings: Item['listings']): FieldValue[]
  /** Writes the rest into its own listing: the shop's terms of shipping, payment and return. */
  complete?(
    listings: Item['listings'],
    row: DemoRow,
    own: { account: SiteAccount; closeUps: ItemImage[] },
  ): void
}

/** All that makes one marketplace's stand-in. */
export interface Site extends SiteFacts {
  /** The address that an item keeps, where that is not the listing's page on the host of the site's name. */
  listingUrl?(listing: SiteListing, country: Country): string
  /** Its pages at addresses of the shared ones, which they stand before: "/", a listing's, the log-in's. */
  pages?: SiteCalls
  calls?: SiteCalls
  catalogue: Catalogue
  demo?: SiteDemo
  /** What its adapter looks up at run time, because the marketplace changes it between releases of the app. */
  config?: object
  /** The JSON files under `/statics/`, by the rest of their paths. */
  staticFiles?: Record<string, object>
  /** Those of the web API that are about it alone. */
  endpoints?: EndpointGroup[]
}

/** The app drives it with the seller's own session. */
export interface SessionSite extends Site {
  login: SiteLogin
  calls: SiteCalls
}

export interface Consent {
  /** The user name or e-mail address at the marketplace. */
  username: string
  /** The seller's country, in the app's writing. */
  country: string
  /** eBay alone. */
  businessPolicies?: boolean
}

/** The web app connects it and the web API lists there. */
export interface ApiSite extends Site {
  /** Further inputs of the page that asks for the seller's consent. */
  consentFields?: Html
  connectionDocument(account: SiteAccount, consent: Consent): object
  /** Where it knows its colours by identifiers. */
  colors?: readonly { value: string; label: string }[]
  /** Where listings keep no copy of the general condition: its own name for that. */
  conditionFor?(condition: string): string
  /** What its page says for the codes among a listing's terms, by the name of the term. */
  termNames?: Record<string, readonly { value: string; label: string }[]>
  /** What a listing offers of its own: terms to show, and a price where it is kept with the format of the sale. */
  termsOf(listings: StoredListings): { terms?: object; price?: unknown }
}
