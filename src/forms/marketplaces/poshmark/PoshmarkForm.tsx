/*
 * Puts the sections of the Poshmark form in their order on the page. The category sections are
 * shared between marketplaces and learn from marketplaceID which one they serve;
 * PoshmarkSpecificsRenderer is handed in to add typed custom sizes.
 */
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { AdditionalDetailsSection } from './AdditionalDetailsSection'
import { ItemDetailSection } from './ItemDetailSection'
import { PoshmarkSpecificsRenderer } from './PoshmarkSpecificsRenderer'
import { PricingSection } from './PricingSection'

export function PoshmarkForm() {
  return (
    <>
      <ItemDetailSection />
      <CategorySection marketplaceID="poshmark" />
      <CategorySpecificsSection marketplaceID="poshmark" CustomPropertyRenderer={PoshmarkSpecificsRenderer} />
      <PricingSection />
      <AdditionalDetailsSection />
    </>
  )
}
