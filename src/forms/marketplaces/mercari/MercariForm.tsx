/*
 * Lays out the Mercari part of the item form: details, category, category specifics, shipping and
 * pricing, in that order. The two components at the end draw nothing and are mounted for their
 * effects alone: one empties answers that no longer apply, the other looks up the fees.
 */
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { DependentFieldEffects } from './dependentFields'
import { ItemDetailSection } from './ItemDetailSection'
import { MercariSpecificsRenderer } from './MercariSpecificsRenderer'
import { FeesEffects } from './pricing/FeesEffects'
import { PricingSection } from './pricing/PricingSection'
import { ShippingSection } from './shipping/ShippingSection'

/** It needs a `ManageItemMetaProvider`, which must stand above the field editors too. */
export function MercariForm() {
  return (
    <>
      <ItemDetailSection />
      <CategorySection marketplaceID="mercari" />
      <CategorySpecificsSection marketplaceID="mercari" CustomPropertyRenderer={MercariSpecificsRenderer} />
      <ShippingSection />
      <PricingSection />
      <DependentFieldEffects />
      <FeesEffects />
    </>
  )
}
