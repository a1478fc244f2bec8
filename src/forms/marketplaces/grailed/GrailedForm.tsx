import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { marketplacePath } from '#/model/fieldPaths'
import { ItemDetailSection } from './ItemDetailSection'
import { MeasurementSection } from './MeasurementSection'
import { PricingSection } from './PricingSection'
import { GrailedShippingSection } from './shipping/GrailedShippingSection'

export function GrailedForm() {
  return (
    <>
      <ItemDetailSection />
      <CategorySection marketplaceID="grailed" name={marketplacePath.grailed.getOverrideName('categoryV2')} />
      <CategorySpecificsSection marketplaceID="grailed" />
      <MeasurementSection />
      <GrailedShippingSection />
      <PricingSection />
    </>
  )
}
