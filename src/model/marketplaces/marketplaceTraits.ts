import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { byMarketplace, type ListableMarketplace, MARKETPLACES, type Marketplace } from './marketplaces'

type Flags = Readonly<Partial<Record<Marketplace, boolean>>>

export const marketplaceOptions = MARKETPLACES.map((value) => ({ label: marketplaceNames(value), value }))

export const MARKETPLACE_STATUS_LABEL_MAPPER: Readonly<Record<string, Marketplace>> = Object.fromEntries(
  marketplaceOptions.flatMap(({ label, value }) => [
    [`${label} Listed`, value],
    [`${label} Not Listed`, value],
  ]),
)

/** Each marketplace's public web site. */
export const MARKETPLACE_URLS = byMarketplace((id) => marketplaceOrigins[id === 'vinted' ? 'vinted-uk' : id])

/** Each marketplace's own word for an active listing. */
export const ACTIVE_STATUSES_BY_MARKETPLACE: Readonly<Record<ListableMarketplace, string>> = {
  mercari: 'on_sale',
  grailed: 'published',
  poshmark: 'published',
  facebook: 'active',
  depop: 'ONSALE',
  tradesy: 'Sale',
  kidizen: 'Active',
  shopify: 'ACTIVE',
  vestiaire: 'Active',
  vinted: 'active',
  ebay: 'Active',
  etsy: 'active',
  whatnot: 'ACTIVE',
  sellwild: '1',
}

export const ACTIVE_STATUSES: readonly string[] = [...new Set(Object.values(ACTIVE_STATUSES_BY_MARKETPLACE))]

export const MARKETPLACES_WITHOUT_IMPORTING: readonly Marketplace[] = ['vestiaire', 'sellwild']
export const MARKETPLACES_WITH_JSON_SPECIFICS: readonly Marketplace[] = [
  'depop',
  'grailed',
  'kidizen',
  'poshmark',
  'tradesy',
  'facebook',
]
export const WAS_EXTERNAL_MARKETPLACE: readonly Marketplace[] = ['shopify']

export const MARKETPLACES_REQUIRED_TO_UPDATE: Flags = { vinted: true, depop: true, facebook: true }
export const MARKETPLACES_ALLOWED_FOR_GROUP_CATEGORY: Flags = { facebook: true }
export const MARKETPLACES_WITH_SPECIFICS_CACHING: Flags = { mercari: true, facebook: true }

export const COPY_PASTE_MARKETPLACES: Flags = {
  poshmark: true,
  mercari: true,
  ebay: true,
  grailed: true,
  facebook: true,
  kidizen: true,
  depop: true,
  etsy: true,
  tradesy: false,
  shopify: false,
  vestiaire: false,
  vinted: false,
  whatnot: false,
}
