import { lookUp } from '#/model/lookUp'

// biome-ignore format: a list of names reads best as a paragraph
const SALE_PLACES = [
  'ebay', 'etsy', 'poshmark', 'mercari', 'grailed', 'depop', 'kidizen', 'tradesy', 'sellwild', 'facebook',
  'shopify', 'vestiaire', 'thredup', 'instagram', 'amazon', 'curtsy', 'vinted', 'the-realreal', 'in-person',
  'whatnot', 'craigslist', 'offerup', 'thrilling', 'wallapop', 'other',
] as const

type MarkAsSoldMarketplaceID = (typeof SALE_PLACES)[number]

const ABSENT_IN: Record<string, MarkAsSoldMarketplaceID[]> = {
  US: ['wallapop', 'sellwild'],
  UK: ['poshmark', 'kidizen', 'sellwild'],
}

/** The places at which a seller of that country can have sold. */
export const getMarkAsSoldMarketplaceID = (countryCode: string) =>
  SALE_PLACES.filter((place) => !lookUp(ABSENT_IN, countryCode)?.includes(place))
