import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { marketplacePath } from '#/model/fieldPaths'
import { ItemDetailSection } from './ItemDetailSection'
import { PricingSection } from './PricingSection'
import { DepopShippingSection } from './shipping/DepopShippingSection'

export function DepopForm() {
  return (
    <>
      <ItemDetailSection />
      <CategorySection marketplaceID="depop" name={marketplacePath.depop.getOverrideName('categoryV2')} />
      <CategorySpecificsSection marketplaceID="depop" />
      <DepopShippingSection />
      <PricingSection />
    </>
  )
}
