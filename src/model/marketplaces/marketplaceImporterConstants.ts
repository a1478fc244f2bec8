import { DEPOP } from './constants/depop'
import { EBAY } from './constants/ebay'
import { ETSY } from './constants/etsy'
import { FACEBOOK } from './constants/facebook'
import { GRAILED } from './constants/grailed'
import { KIDIZEN } from './constants/kidizen'
import { MERCARI } from './constants/mercari'
import { POSHMARK } from './constants/poshmark'
import { SELLHOUND_IMPORTER } from './constants/sellhound'
import { SELLWILD } from './constants/sellwild'
import { SHOPIFY } from './constants/shopify'
import { TRADESY } from './constants/tradesy'
import { VESTIAIRE } from './constants/vestiaire'
import { VINTED } from './constants/vinted'
import { WHATNOT } from './constants/whatnot'
import type { Marketplace } from './marketplaces'

type Limits = { readonly imageLimit: number; readonly tagsLimit?: number }

/** Each marketplace's own record, for the limits that all of them have in common. */
export const marketplaceImporterConstants: Readonly<
  Record<Marketplace, Limits> & { general: Partial<Limits> }
> = {
  depop: DEPOP,
  ebay: EBAY,
  etsy: ETSY,
  facebook: FACEBOOK,
  general: {},
  grailed: GRAILED,
  kidizen: KIDIZEN,
  mercari: MERCARI,
  poshmark: POSHMARK,
  tradesy: TRADESY,
  shopify: SHOPIFY,
  sellhound: SELLHOUND_IMPORTER,
  vestiaire: VESTIAIRE,
  vinted: VINTED,
  whatnot: WHATNOT,
  sellwild: SELLWILD,
}
