/**
 * Ties the countries a seller can choose to a region and to the location of its functions. A
 * country leads to a region id, and that id to the functions region: "UK" gives "eu", then
 * "europe-west1".
 */
export const REGIONS_MAP = Object.freeze({ eu: 'europe-west1', us: 'us-central1' } as const)

export type RegionId = keyof typeof REGIONS_MAP
export type FunctionsRegion = (typeof REGIONS_MAP)[RegionId]

/**
 * The reverse of REGIONS_MAP; the two must change together.
 */
export const REGIONS_ID_MAP: Readonly<Record<FunctionsRegion, RegionId>> = {
  'europe-west1': 'eu',
  'us-central1': 'us',
}

export const COUNTRY_OPTIONS = [
  { id: 'UK', label: 'United Kingdom', colorfulSymbol: 'uk-flag', regionID: 'eu' },
  { id: 'US', label: 'United States', colorfulSymbol: 'us-flag', regionID: 'us' },
] as const

type CountryOption = (typeof COUNTRY_OPTIONS)[number]
/** A country that a seller can choose. */
export type CountryCode = CountryOption['id']

/**
 * A known country code is sure to have a region; any other string may give undefined. Matching is
 * exact, so "uk" and "GB" find nothing.
 */
export function getRegionIDFromCountryCode(countryCode: CountryCode): RegionId
export function getRegionIDFromCountryCode(countryCode: string | undefined): RegionId | undefined
export function getRegionIDFromCountryCode(countryCode: string | undefined) {
  return COUNTRY_OPTIONS.find(({ id }) => id === countryCode)?.regionID
}

export function getFnRegionByCountryCode(countryCode: CountryCode): FunctionsRegion
export function getFnRegionByCountryCode(countryCode: string | undefined): FunctionsRegion | undefined
export function getFnRegionByCountryCode(countryCode: string | undefined) {
  const regionId = getRegionIDFromCountryCode(countryCode)
  // An unknown country passes on as undefined instead of being looked up.
  return regionId && REGIONS_MAP[regionId]
}
