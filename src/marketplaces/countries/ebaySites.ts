import { lookUp } from '#/model/lookUp'
import type { MarketplaceCountry } from '#/model/marketplaces/marketplacesByCountry'

const METRIC = { measurementSystem: 'Metric', weightUnitMajor: 'kg', weightUnitMinor: 'g', packageUnit: 'cm' }
const ENGLISH = {
  measurementSystem: 'English',
  weightUnitMajor: 'lbs',
  weightUnitMinor: 'oz',
  packageUnit: 'in',
}

export type EbaySite = typeof METRIC & {
  countryCode: MarketplaceCountry
  siteId: string
  siteName: string
  marketplaceCode: string
  currencyCode: string
  /** The ISO code, which for the UK differs from the app's. */
  countryCodeValue: string
}

const EBAY_SITES: Record<MarketplaceCountry, EbaySite> = {
  IT: {
    countryCode: 'IT',
    siteId: '101',
    siteName: 'Italy',
    marketplaceCode: 'EBAY_IT',
    ...METRIC,
    currencyCode: 'EUR',
    countryCodeValue: 'IT',
  },
  ES: {
    countryCode: 'ES',
    siteId: '186',
    siteName: 'Spain',
    marketplaceCode: 'EBAY_ES',
    ...METRIC,
    currencyCode: 'EUR',
    countryCodeValue: 'ES',
  },
  UK: {
    countryCode: 'UK',
    siteId: '3',
    siteName: 'UK',
    marketplaceCode: 'EBAY_GB',
    ...METRIC,
    currencyCode: 'GBP',
    countryCodeValue: 'GB',
  },
  US: {
    countryCode: 'US',
    siteId: '0',
    siteName: 'US',
    marketplaceCode: 'EBAY_US',
    ...ENGLISH,
    currencyCode: 'USD',
    countryCodeValue: 'US',
  },
}

/** The eBay site on which the sellers of a country list. */
export const getEbaySite = (countryCode: string | undefined) =>
  lookUp(EBAY_SITES, countryCode) ?? EBAY_SITES.US
