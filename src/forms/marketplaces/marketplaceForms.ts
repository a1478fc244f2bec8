import type { ComponentType } from 'react'
import type { HandledMarketplace } from '#/marketplaces/handler/MarketplaceHandler'
import { DepopForm } from './depop/DepopForm'
import { EbayForm } from './ebay/EbayForm'
import { EtsyForm } from './etsy/EtsyForm'
import { FacebookForm } from './facebook/FacebookForm'
import { GrailedForm } from './grailed/GrailedForm'
import { KidizenForm } from './kidizen/KidizenForm'
import type { MarketplaceFormProps } from './MarketplaceFormProps'
import { MercariForm } from './mercari/MercariForm'
import { PoshmarkForm } from './poshmark/PoshmarkForm'
import { ShopifyForm } from './shopify/ShopifyForm'
import { VestiaireCollectiveForm } from './vestiaire/VestiaireCollectiveForm'
import { VintedForm } from './vinted/VintedForm'
import { WhatnotForm } from './whatnot/WhatnotForm'

/** Each marketplace's own sections, which the editor draws between the photos and the facts of the listing. */
export const marketplaceForms: Record<HandledMarketplace, ComponentType<MarketplaceFormProps>> = {
  depop: DepopForm,
  ebay: EbayForm,
  etsy: EtsyForm,
  grailed: GrailedForm,
  facebook: FacebookForm,
  kidizen: KidizenForm,
  mercari: MercariForm,
  poshmark: PoshmarkForm,
  shopify: ShopifyForm,
  whatnot: WhatnotForm,
  vestiaire: VestiaireCollectiveForm,
  vinted: VintedForm,
}
