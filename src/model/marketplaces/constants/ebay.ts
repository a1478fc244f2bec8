/*
 * Gathers eBay's limits, page addresses and the address at which a seller grants access. All of
 * them are put together once, when the module loads, from the origins and client settings.
 */
import { marketplaceClients } from '#/core/settings/marketplaceClients'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { lookUp } from '../../lookUp'
import { DATE_FIELDS, globalSyncVersion } from '../importerSync'
import { EBAY_SCOPES } from './ebayApi'

const sites = { US: marketplaceOrigins.ebay, UK: marketplaceOrigins['ebay-uk'] } as const

export const MAX_NUMBER_OF_IMAGES = 24
export const MAX_TITLE_LENGTH = 80
export const MAX_CONDITION_DESCRIPTION_LENGTH = 1000
/**
 * Built on the global version, so raising that one raises eBay's too.
 */
export const versionSync = globalSyncVersion + 2

export const EBAY = {
  /** Empty, since the authorisation runs in the web app. */
  OAuthUrl: '',
  baseUrl: sites,
  // Only US and UK have a site here: "UK" gives the UK address, while "DE" or no country falls
  // back to the US one.
  createListingUrl: (listingId: string, countryCode?: string) =>
    `${lookUp(sites, countryCode) ?? sites.US}/itm/${listingId}`,
  dateFieldId: DATE_FIELDS.created,
  defaultListingStatus: 'Active',
  listingURLPattern: `${sites.US}/itm/any-name/number`,
  imageLimit: MAX_NUMBER_OF_IMAGES,
} as const

export const EBAY_DURATION_HELPER =
  'Listings renew automatically every 30 days, based on the listing terms at that time, until all quantities sell or the listing ends. Each time a listing renews and when an item sells, you’ll be charged applicable fees'

export const EBAY_JSON_API_BASE_URL = marketplaceOrigins['ebay-api']
export const EBAY_NEW_LISTING_URL = `${sites.US}/sl/list`
export const EBAY_PRODUCT_RESEARCH_URL = {
  US: `${sites.US}/sh/research`,
  UK: `${sites.UK}/sh/research`,
} as const

/**
 * All scopes travel in a single parameter, parted by spaces as OAuth 2.0 has it.
 */
const authorizationQuery = [
  `client_id=${marketplaceClients.ebayClientId}`,
  'response_type=code',
  `redirect_uri=${marketplaceClients.ebayRedirectName}`,
  `scope=${EBAY_SCOPES.join(' ')}`,
].join('&')

export const EBAY_CONNECT = {
  marketplaceID: 'ebay',
  registerURL: `${marketplaceOrigins['ebay-registration']}/reg/PartialReg`,
  oAuthURL: `${marketplaceOrigins['ebay-auth']}/oauth2/authorize?${authorizationQuery}`,
} as const
