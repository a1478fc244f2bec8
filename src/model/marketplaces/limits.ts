import * as depop from './constants/depop'
import * as ebay from './constants/ebay'
import * as etsy from './constants/etsy'
import * as facebook from './constants/facebook'
import * as grailed from './constants/grailed'
import * as kidizen from './constants/kidizen'
import * as mercari from './constants/mercari'
import * as poshmark from './constants/poshmark'
import * as shopify from './constants/shopify'
import * as tradesy from './constants/tradesy'
import * as vestiaire from './constants/vestiaire'
import * as vinted from './constants/vinted'
import * as whatnot from './constants/whatnot'
import { marketplaceImporterConstants } from './marketplaceImporterConstants'
import { byMarketplace, type Marketplace, type MarketplaceOrGeneral } from './marketplaces'

type PhotoLimits = Readonly<Record<MarketplaceOrGeneral, number>>

const mostPhotos = {
  ...byMarketplace((id) => marketplaceImporterConstants[id].imageLimit),
  // Nothing is listed there.
  sellhound: 0,
}

/** The general form takes as many photos as the most generous marketplace. */
export const MAX_NUMBER_OF_IMAGES: PhotoLimits = {
  general: Math.max(...Object.values(mostPhotos)),
  ...mostPhotos,
}

export const MIN_NUMBER_OF_IMAGES: PhotoLimits = {
  general: 1,
  ...byMarketplace(() => 1),
  tradesy: tradesy.TRADESY.minImageLimit,
  vestiaire: vestiaire.MIN_NUMBER_OF_IMAGES,
  vinted: vinted.VINTED.minImageLimit,
}

export const MAX_TITLE_LENGTH = {
  ebay: ebay.MAX_TITLE_LENGTH,
  etsy: etsy.MAX_TITLE_LENGTH,
  facebook: facebook.MAX_TITLE_LENGTH,
  grailed: grailed.MAX_TITLE_LENGTH,
  kidizen: kidizen.MAX_TITLE_LENGTH,
  mercari: mercari.MAX_TITLE_LENGTH,
  poshmark: poshmark.MAX_TITLE_LENGTH,
  tradesy: tradesy.MAX_TITLE_LENGTH,
  shopify: shopify.MAX_TITLE_LENGTH,
  vinted: vinted.MAX_TITLE_LENGTH,
  whatnot: whatnot.MAX_TITLE_LENGTH,
} as const satisfies Partial<Record<Marketplace, number>>

export const MAX_DESCRIPTION_LENGTH = {
  mercari: mercari.MAX_DESCRIPTION_LENGTH,
  poshmark: poshmark.MAX_DESCRIPTION_LENGTH,
  whatnot: whatnot.MAX_DESCRIPTION_LENGTH,
  depop: depop.MAX_DESCRIPTION_LENGTH,
  vestiaire: vestiaire.MAX_DESCRIPTION_LENGTH,
} as const satisfies Partial<Record<Marketplace, number>>
