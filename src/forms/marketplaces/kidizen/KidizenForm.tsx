/*
 * Puts together Kidizen's part of the listing editor as a fragment of sections, in the order they
 * appear on screen. The two shared sections are told the marketplace; the others take no props.
 */
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { AdditionalOptionsSection } from './AdditionalOptionsSection'
import { ItemDetailSection } from './ItemDetailSection'
import { PricingSection } from './PricingSection'
import { ShippingSection } from './ShippingSection'

export function KidizenForm() {
  return (
    <>
      <ItemDetailSection />
      <CategorySection marketplaceID="kidizen" />
      <CategorySpecificsSection marketplaceID="kidizen" />
      <ShippingSection />
      <PricingSection />
      <AdditionalOptionsSection />
    </>
  )
}
