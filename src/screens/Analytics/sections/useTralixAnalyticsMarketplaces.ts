import { difference, uniq } from 'es-toolkit'
import { useCountryCode } from '#/core/session/useCountryCode'
import { useCountrySupportedMarketplaces } from '#/marketplaces/connections/availability'
import { lookUp } from '#/model/lookUp'
import { EXTERNAL_MARKETPLACES } from '#/model/marketplaces/marketplaces'

const EXTERNALS_BY_COUNTRY: Record<string, readonly string[]> = {
  US: difference(EXTERNAL_MARKETPLACES, ['whatnot', 'wallapop']),
  UK: [...difference(EXTERNAL_MARKETPLACES, ['vinted', 'whatnot']), 'shopify', 'grailed', 'vestiaire'],
}

const getExternalMarketplacesByCountry = (userCountryCode: string): readonly string[] =>
  lookUp(EXTERNALS_BY_COUNTRY, userCountryCode) ?? EXTERNAL_MARKETPLACES

/** The places of sale that the charts cover, and those of them that are no marketplace of the seller's country. */
export function useTralixAnalyticsMarketplaces() {
  const country = useCountryCode()
  const offered = useCountrySupportedMarketplaces()
  const externals = getExternalMarketplacesByCountry(country)
  // Facebook is not offered in the UK, but sales there count.
  const marketplaces = uniq([...offered, ...(country === 'UK' ? ['facebook'] : []), ...externals])
  return { marketplaces, externals }
}
