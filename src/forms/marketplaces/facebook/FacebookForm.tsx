import { CategorySection } from '#/forms/fields/category/CategorySection'
import { marketplacePath } from '#/model/fieldPaths'
import { AdditionalOptionsSection } from './AdditionalOptionsSection'
import { ConditionAndDeliverySection } from './ConditionAndDeliverySection'
import { ItemDetailSection } from './ItemDetailSection'
import { PricingSection } from './PricingSection'
import { PrivacySettingsSection } from './PrivacySettingsSection'

export function FacebookForm() {
  return (
    <>
      <ItemDetailSection />
      <CategorySection
        marketplaceID="facebook"
        name={marketplacePath.facebook.getOverrideName('categoryV2')}
      />
      <ConditionAndDeliverySection />
      <PricingSection />
      <AdditionalOptionsSection />
      <PrivacySettingsSection />
    </>
  )
}
