/*
 * Lays out the eBay part of the listing form, from item details to pricing. The category specifics
 * get a custom renderer, so that a UPC among them is edited with the eBay UPC field.
 */
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { EbayItemDetailsForm } from './EbayItemDetailsForm'
import { EbaySpecificsRenderer } from './EbaySpecificsRenderer'
import { Pricing } from './pricing/Pricing'
import { ShippingSection } from './shipping/ShippingSection'

export function EbayForm() {
  return (
    <>
      <EbayItemDetailsForm />
      <CategorySection marketplaceID="ebay" />
      <CategorySpecificsSection marketplaceID="ebay" CustomPropertyRenderer={EbaySpecificsRenderer} />
      <ShippingSection />
      <Pricing />
    </>
  )
}
