/*
 * Lays out the Facebook form. The order numbers rise with the sections: 2 to 4 for the details,
 * 101 to 103 for condition and delivery, then 200 to 203 down to the privacy row.
 */
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { AdditionalOptionsSection } from './AdditionalOptionsSection'
import { ConditionAndDeliverySection } from './ConditionAndDeliverySection'
import { ItemDetailSection } from './ItemDetailSection'
import { PricingSection } from './PricingSection'
import { PrivacySettingsSection } from './PrivacySettingsSection'

export function FacebookForm() {
  return (
    <>
      <ItemDetailSection />
      <CategorySection marketplaceID="facebook" />
      <ConditionAndDeliverySection />
      <PricingSection />
      <AdditionalOptionsSection />
      <PrivacySettingsSection />
    </>
  )
}
