/** Served through the web API. */
export const API_MARKETPLACES = ['ebay', 'etsy', 'whatnot', 'sellhound', 'sellwild'] as const

/** Driven with the seller's own log-in at the marketplace's site. */
export const EXTENSION_MARKETPLACES = [
  'mercari',
  'grailed',
  'poshmark',
  'facebook',
  'depop',
  'tradesy',
  'kidizen',
  'shopify',
  'vestiaire',
  'vinted',
] as const

export const MARKETPLACES = [...API_MARKETPLACES, ...EXTENSION_MARKETPLACES] as const

export const MARKETPLACES_NOT_LISTABLE = ['sellhound'] as const

/** Offered in the phone app. */
export const MOBILE_SUPPORTED_MARKETPLACES = [
  'ebay',
  'etsy',
  'poshmark',
  'mercari',
  'facebook',
  'depop',
  'grailed',
  'shopify',
  'vestiaire',
  'vinted',
  'whatnot',
] as const satisfies readonly Marketplace[]

/** These keep one listing for several units. */
export const MQ_MARKETPLACES = [
  'ebay',
  'poshmark',
  'etsy',
  'shopify',
  'depop',
  'whatnot',
] as const satisfies readonly Marketplace[]

/** Places that a seller can name for a sale recorded by hand: the keys of an item's `externalListings`. */
export const EXTERNAL_MARKETPLACES = [
  'amazon',
  'curtsy',
  'in-person',
  'instagram',
  'other',
  'the-realreal',
  'thredup',
  'vinted',
  'whatnot',
  'craigslist',
  'offerup',
  'thrilling',
  'wallapop',
] as const

/** Vinted and Whatnot stand in it twice. */
export const ALL_MARKETPLACES_AND_EXTERNALS = [...MARKETPLACES, ...EXTERNAL_MARKETPLACES] as const

/** A marketplace of the catalogue. Stored items may name others, so their readers take any text. */
export type Marketplace = (typeof MARKETPLACES)[number]
export type ListableMarketplace = Exclude<Marketplace, (typeof MARKETPLACES_NOT_LISTABLE)[number]>
export type MobileMarketplace = (typeof MOBILE_SUPPORTED_MARKETPLACES)[number]

/** One of an item's forms: a marketplace's, or "general" for the details that all of them share. */
export type MarketplaceOrGeneral = Marketplace | 'general'

function isOneOf<Id extends string>(list: readonly Id[]) {
  const members = new Set<string | null | undefined>(list)
  return (id: string | null | undefined): id is Id => members.has(id)
}

export const isTralixSupportedMarketplace = isOneOf(MARKETPLACES)
export const isAPIMarketplace = isOneOf(API_MARKETPLACES)
export const isExtensionMarketplace = isOneOf(EXTENSION_MARKETPLACES)
export const isMobileMarketplace = isOneOf(MOBILE_SUPPORTED_MARKETPLACES)

/** Whether a form's quantity may be more than one, which holds for the general form too. */
export const isMqSupportedMarketplace = isOneOf(['general', ...MQ_MARKETPLACES])

const isNotListable = isOneOf(MARKETPLACES_NOT_LISTABLE)

export const LISTABLE_MARKETPLACES: readonly ListableMarketplace[] = MARKETPLACES.filter(
  (id) => !isNotListable(id),
)

/** A record with an entry for every marketplace of the catalogue. */
export function byMarketplace<Value>(
  entryOf: (marketplace: Marketplace) => Value,
): Record<Marketplace, Value> {
  return Object.fromEntries(MARKETPLACES.map((id) => [id, entryOf(id)])) as Record<Marketplace, Value>
}
