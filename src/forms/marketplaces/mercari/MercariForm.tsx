import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { DependentFieldEffects } from './dependentFields'
import { ItemDetailSection } from './ItemDetailSection'
import { MercariSpecificsRenderer } from './MercariSpecificsRenderer'
import { mercariFormNames } from './mercariFormNames'
import { FeesEffects } from './pricing/FeesEffects'
import { PricingSection } from './pricing/PricingSection'
import { ShippingSection } from './shipping/ShippingSection'

/** It needs a `ManageItemMetaProvider`, which must stand above the field editors too. */
export function MercariForm() {
  return (
    <>
      <ItemDetailSection />
      <CategorySection marketplaceID="mercari" name={mercariFormNames.overrides.category} />
      <CategorySpecificsSection marketplaceID="mercari" CustomPropertyRenderer={MercariSpecificsRenderer} />
      <ShippingSection />
      <PricingSection />
      <DependentFieldEffects />
      <FeesEffects />
    </>
  )
}
