/*
 * Puts together Grailed's part of the listing editor as a fragment of sections, in the order they
 * appear on screen. No values pass between the sections; the two shared ones are told only the
 * marketplace.
 */
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { ItemDetailSection } from './ItemDetailSection'
import { MeasurementSection } from './MeasurementSection'
import { PricingSection } from './PricingSection'
import { GrailedShippingSection } from './shipping/GrailedShippingSection'

export function GrailedForm() {
  return (
    <>
      <ItemDetailSection />
      <CategorySection marketplaceID="grailed" />
      <CategorySpecificsSection marketplaceID="grailed" />
      <MeasurementSection />
      <GrailedShippingSection />
      <PricingSection />
    </>
  )
}
