import type { Observable } from 'rxjs'
import type { EligibleItemsPage, EligibleItemToOffer } from '#/marketplaces/offers/eligibleItemToOffer'
import type { OfferFormValues, TralixOffer } from '#/marketplaces/offers/TralixOffer'
import type { Item } from '#/model/item/Item'
import type { Listing } from '#/model/item/Listing'
import type { ListingAttemptMessage } from '#/model/item/ListingAttemptMessage'
import type { MarketplaceAccount } from '#/model/item/MarketplaceAccount'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import type { CategorySpecificsV1 } from '#/model/taxonomy/categorySpecifics'
import type { MarketplaceHandlerContext } from './MarketplaceHandlerContext'

/** The catalogue's marketplaces that have a handler. */
export type HandledMarketplace = Exclude<Marketplace, 'sellhound' | 'sellwild' | 'tradesy'>

/** "api": the web API does the marketplace's work. "non-api": the app does, with the seller's own cookies. */
export type MarketplaceHandlerType = 'api' | 'non-api'

export type ApiUrls = { oauth: string; register: string }

export type CookieUrls = {
  /** The address whose cookies make up the seller's session. */
  cookiesDomainUrl: string
  /** The text of a regular expression for the cookies' domain. */
  cookiesDomainRegExp: string
  login: string
  register: string
}

/** What can be known of a marketplace's session without loading its operations. */
export type CookieSession = {
  marketplaceID: HandledMarketplace
  urls: CookieUrls
  /** The cookie header text to keep, or nothing when it lacks a cookie of a logged-in session. */
  validateCookies(cookies: string): string | undefined
}

/** Facts about the account that later calls need. Each adapter knows its own. */
export type ConnectionExtras = Record<string, unknown>

export type ConnectedAccount<Extras = ConnectionExtras> = {
  user: MarketplaceAccount
  extras: Extras
  status?: 'expired'
}

export type SessionArgs = { cookies: string; userAgent?: string }

export type GetUserArgs = SessionArgs & { countryCode: string }

export type Connection<Extras = ConnectionExtras> = SessionArgs & { user: MarketplaceAccount; extras: Extras }

export type CategorySpecificsArgs = Partial<SessionArgs> & {
  listing: Listing
  useSpecificsFromParent?: boolean
  /** Asks the back end for a fresh computation. */
  onDemand?: boolean
}

export type ApiListArgs = { item: Item; previousStatusKey?: string; useMarketplaceImages?: boolean }

export type ListArgs<Extras = ConnectionExtras> = Connection<Extras> &
  ApiListArgs & { categorySpecifics?: CategorySpecificsV1 }

export type ListResult = {
  listedID: string
  listingURL: string
  /** Warnings, kept on the listing. */
  listingAttemptMessages?: ListingAttemptMessage[]
}

/** Without `listedID` the listing has failed, and the messages say why. */
export type ApiListResult = Partial<ListResult>

export type DelistArgs<Extras = ConnectionExtras> = Connection<Extras> & { item: Item; feature?: string }

/** Only "delisted" and "sold" mean success. */
export type ApiDelistResult = { status?: string; delistingAttemptMessages?: ListingAttemptMessage[] }

export type MarkAsListedArgs = Partial<SessionArgs> & {
  listingURL: string
  countryCode: string
  user?: MarketplaceAccount
}

export type MarkAsListedData = { listingURL: string; listingID: string }

export type EligibleItemsArgs<Extras = ConnectionExtras> = {
  connection: Connection<Extras>
  cursor?: string
  nextPage?: number
}

export type SendOffersArgs<Extras = ConnectionExtras> = {
  items: EligibleItemToOffer[]
  method: 'manual'
  values: OfferFormValues
  connection: Connection<Extras>
}

type HandlerFacts<Type extends MarketplaceHandlerType, Urls> = {
  marketplaceID: HandledMarketplace
  type: Type
  urls: Urls
}

interface SharedOperations<Extras> {
  getCategorySpecifics(args: CategorySpecificsArgs): Promise<CategorySpecificsV1 | undefined>
  hasCapability(): boolean
  getMarkAsListedData(args: MarkAsListedArgs): Promise<MarkAsListedData>
  getEligibleItemsToOffer(args: EligibleItemsArgs<Extras>): Observable<EligibleItemsPage>
  sendOffers(args: SendOffersArgs<Extras>): Promise<TralixOffer[]>
}

export interface ApiOperations<Extras = ConnectionExtras> extends SharedOperations<Extras> {
  getUser(): Promise<ConnectedAccount<Extras>>
  /** Resolves once the web app's page is open; the outcome arrives by an app link. */
  connect(): Promise<void>
  disconnect(): Promise<void>
  list(args: ApiListArgs): Promise<ApiListResult | undefined>
  delist(args: { item: Item }): Promise<ApiDelistResult[]>
}

/** Each of these reports a failure by throwing. */
export interface CookieOperations<Extras = ConnectionExtras> extends SharedOperations<Extras> {
  getUser(args: GetUserArgs): Promise<ConnectedAccount<Extras>>
  /** Gives nothing where only a log-in in the web view can connect. */
  connect(args: GetUserArgs): Promise<ConnectedAccount<Extras> | undefined>
  disconnect(args: SessionArgs): Promise<void>
  list(args: ListArgs<Extras>): Promise<ListResult>
  delist(args: DelistArgs<Extras>): Promise<void>
}

export type ApiHandler<Extras = ConnectionExtras> = HandlerFacts<'api', ApiUrls> & ApiOperations<Extras>

export type CookieHandler<Extras = ConnectionExtras> = HandlerFacts<'non-api', CookieUrls> &
  Pick<CookieSession, 'validateCookies'> &
  CookieOperations<Extras>

/** The one object through which the app drives a marketplace. It keeps no state of its own. */
export type MarketplaceHandler = ApiHandler | CookieHandler

export type MarketplaceHandlers = Record<HandledMarketplace, MarketplaceHandler>

export type ApiHandlerFactory<Extras = ConnectionExtras> = HandlerFacts<'api', ApiUrls> &
  ((context: MarketplaceHandlerContext) => ApiHandler<Extras>)

export type CookieHandlerFactory<Extras = ConnectionExtras> = HandlerFacts<'non-api', CookieUrls> &
  ((context: MarketplaceHandlerContext) => CookieHandler<Extras>)

export type MarketplaceHandlerFactory = ApiHandlerFactory | CookieHandlerFactory
