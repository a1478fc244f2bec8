import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { marketplacePath } from '#/model/fieldPaths'
import { EbayItemDetailsForm } from './EbayItemDetailsForm'
import { EbaySpecificsRenderer } from './EbaySpecificsRenderer'
import { Pricing } from './pricing/Pricing'
import { ShippingSection } from './shipping/ShippingSection'

export function EbayForm() {
  return (
    <>
      <EbayItemDetailsForm />
      <CategorySection marketplaceID="ebay" name={marketplacePath.ebay.getOverrideName('categoryV2')} />
      <CategorySpecificsSection marketplaceID="ebay" CustomPropertyRenderer={EbaySpecificsRenderer} />
      <ShippingSection />
      <Pricing />
    </>
  )
}
