import { marketplaceClients } from '#/core/settings/marketplaceClients'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { TRALIX_WEBAPP_HOST } from '#/core/settings/webApp'
import { DATE_FIELDS, globalSyncVersion } from '../importerSync'

export const SELLHOUND_BASE_URL = marketplaceOrigins['sellhound-app']
export const SELLHOUND_CLIENT_ID = marketplaceClients.sellhoundClientId
export const SELLHOUND_REDIRECT_URL = `${TRALIX_WEBAPP_HOST}/app/onboarding/sellhound/`
export const versionSync = globalSyncVersion + 3

export function getAuthorizationUrl(): string {
  const query = new URLSearchParams({
    client_id: SELLHOUND_CLIENT_ID,
    response_type: 'code',
    redirect_uri: SELLHOUND_REDIRECT_URL,
  })
  return `${SELLHOUND_BASE_URL}/oauth/authorize?${query}`
}

export const SELLHOUND_CONNECT = {
  marketplaceID: 'sellhound',
  oAuthURL: getAuthorizationUrl(),
  registerURL: `${SELLHOUND_BASE_URL}/sign-up`,
} as const

export const SELLHOUND_IMPORTER = {
  baseUrl: SELLHOUND_BASE_URL,
  createListingUrl: (listingId: string) => `${SELLHOUND_BASE_URL}/posts/${listingId}`,
  dateFieldId: DATE_FIELDS.created,
  defaultListingStatus: 'Active',
  listingURLPattern: '',
  imageLimit: 16,
} as const
