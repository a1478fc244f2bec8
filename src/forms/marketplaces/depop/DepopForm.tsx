/*
 * Lays out the Depop part of the listing form: item details, category, category specifics,
 * shipping and pricing. It passes no values between the sections, so each takes what it needs
 * elsewhere.
 */
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { ItemDetailSection } from './ItemDetailSection'
import { PricingSection } from './PricingSection'
import { DepopShippingSection } from './shipping/DepopShippingSection'

export function DepopForm() {
  return (
    <>
      <ItemDetailSection />
      <CategorySection marketplaceID="depop" />
      <CategorySpecificsSection marketplaceID="depop" />
      <DepopShippingSection />
      <PricingSection />
    </>
  )
}
