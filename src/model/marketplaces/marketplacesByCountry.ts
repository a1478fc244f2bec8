import { lookUp } from '../lookUp'
import { MARKETPLACES, type Marketplace } from './marketplaces'

export type MarketplaceCountry = 'US' | 'UK' | 'IT' | 'ES'

type ListsByCountry = Readonly<Record<MarketplaceCountry, readonly Marketplace[]>>
type Seller = { countryCode?: string | null } | null | undefined

export const SUPPORTED_MARKETPLACES_BY_COUNTRY: ListsByCountry = {
  US: MARKETPLACES.filter((id) => id !== 'kidizen' && id !== 'tradesy'),
  UK: ['vinted', 'ebay', 'depop', 'etsy', 'facebook', 'whatnot'],
  IT: [],
  ES: [],
}

const DISPLAY_ORDER: ListsByCountry = {
  US: [
    'ebay',
    'etsy',
    'poshmark',
    'mercari',
    'grailed',
    'depop',
    'facebook',
    'shopify',
    'vestiaire',
    'whatnot',
    'vinted',
  ],
  UK: ['ebay', 'etsy', 'whatnot', 'depop', 'vinted', 'facebook'],
  IT: [],
  ES: [],
}

const OFFER_MARKETPLACES = {
  US: ['ebay', 'poshmark', 'mercari', 'depop', 'grailed', 'vestiaire'],
  elsewhere: ['ebay', 'depop'],
} as const

const SHARING_MARKETPLACES = { US: ['depop', 'poshmark', 'grailed'], elsewhere: ['depop'] } as const

export type OfferMarketplace = (typeof OFFER_MARKETPLACES.US)[number]

/** The comparison for a country's display order. Marketplaces that the order lacks come first. */
export function sortMarketplaces(countryCode: string | null | undefined): (a: string, b: string) => number {
  const order: readonly string[] = lookUp(DISPLAY_ORDER, countryCode) ?? []
  return (a, b) => order.indexOf(a) - order.indexOf(b)
}

const marketOf = (seller: Seller) => ((seller?.countryCode || 'US') === 'US' ? 'US' : 'elsewhere')

export function getSendOfferMarketplaces(seller?: Seller): readonly OfferMarketplace[] {
  return OFFER_MARKETPLACES[marketOf(seller)]
}

export function getMarketplaceSharingMarketplaces(seller?: Seller): readonly Marketplace[] {
  return SHARING_MARKETPLACES[marketOf(seller)]
}
