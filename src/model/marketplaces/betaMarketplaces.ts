import { FEATURES_FLAGS, type FlagKey } from '#/core/flags/featureFlags'
import { lookUp } from '../lookUp'
import type { Marketplace } from './marketplaces'
import type { MarketplaceCountry } from './marketplacesByCountry'

const BETA_FLAGS: Record<MarketplaceCountry, Partial<Record<Marketplace, FlagKey>>> = {
  US: {
    sellhound: 'SELLHOUND_INTEGRATION',
    whatnot: 'WHATNOT_INTEGRATION',
    vinted: 'VINTED_INTEGRATION_US',
    sellwild: 'SELLWILD_INTEGRATION_US',
  },
  UK: { facebook: 'FACEBOOK_INTEGRATION_UK', whatnot: 'WHATNOT_INTEGRATION_UK' },
  IT: {},
  ES: {},
}

export const EXCLUDE_BETA_FLAG: readonly Marketplace[] = ['sellhound']

/** The code of the flag that gates a marketplace in a country, while it is in beta there. */
export function getBetaMarketplaceFlag(marketplace: string, countryCode: string | null | undefined) {
  const key = lookUp(lookUp(BETA_FLAGS, countryCode) ?? {}, marketplace)
  return key && FEATURES_FLAGS[key]
}
