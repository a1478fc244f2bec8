import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { lookUp } from '../../lookUp'
import { domainOf } from '../siteHosts'

export const MAX_TITLE_LENGTH = 100

export const VINTED = { imageLimit: 20, minImageLimit: 3, saleDetectionPageSize: 20 } as const

export const vintedCountryCodes = ['UK', 'US'] as const

type VintedCountry = (typeof vintedCountryCodes)[number]

export const supportedVintedMarketplaces = {
  UK: { id: 'UK', site: marketplaceOrigins['vinted-uk'], currency: 'GBP' },
  US: { id: 'US', site: marketplaceOrigins['vinted-us'], currency: 'USD' },
} as const satisfies Record<VintedCountry, object>

/** The addresses of a country's Vinted site. Throws for a country that has none. */
export function getVintedUrls(countryCode: string) {
  const site = lookUp<{ site: string }>(supportedVintedMarketplaces, countryCode)?.site
  if (!site) throw new Error(`Vinted has no site for the country "${countryCode}"`)

  const api = `${site}/api/v2`
  const signUpPage = `${site}/member/signup/select_type`
  return {
    baseUrl: site,
    apiUrl: api,
    createUrl: `${site}/items/new`,
    uploadImgUrl: `${api}/photos`,
    getDelistUrl: (itemId: string | number) => `${api}/items/${itemId}/delete`,
    inventoryUrl: (userId: string | number) => `${api}/users/${userId}/items`,
    getItemUrl: (itemId: string | number) => `${api}/items/${itemId}`,
    getSizeGroupsUrl: (catalogIds: string | number) => `${api}/size_groups?catalog_ids=${catalogIds}`,
    getCatalogAttributesUrl: (catalogId: string | number) =>
      `${api}/item_upload/catalog_attributes?catalog_id=${catalogId}`,
    getConditionsUrl: (catalogId: string | number) => `${api}/item_upload/conditions?catalog_id=${catalogId}`,
    oAuthURL: signUpPage,
    registerURL: signUpPage,
  }
}

const uk = getVintedUrls('UK')

export const VINTED_CONNECT = {
  marketplaceID: 'vinted',
  oAuthURL: uk.oAuthURL,
  registerURL: uk.registerURL,
  baseURL: domainOf(uk.baseUrl),
  extension: true,
} as const
