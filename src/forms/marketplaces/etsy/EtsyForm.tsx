/*
 * Lays out the Etsy form from top to bottom. The order numbers of the rows rise with the sections,
 * from 2 to 14 in the item details and from 200 to 209 after the categories, so moving a section
 * means renumbering its rows.
 */
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import { EtsyItemDetailsForm } from './EtsyItemDetailsForm'
import { EtsyPricingSection } from './EtsyPricingSection'
import { EtsyShippingSection } from './EtsyShippingSection'
import { PersonalizationSection } from './PersonalizationSection'
import { ReturnExchangeSection } from './ReturnExchangeSection'

export function EtsyForm() {
  // With the flag off, the policy row with order 203 is left out and the numbers simply skip it.
  const asksForReturnPolicy = useIsFlagEnabled('ETSY_RETURN_POLICIES')

  return (
    <>
      <EtsyItemDetailsForm />
      <CategorySection marketplaceID="etsy" />
      <CategorySpecificsSection marketplaceID="etsy" />
      <EtsyShippingSection />
      {asksForReturnPolicy && <ReturnExchangeSection />}
      <EtsyPricingSection />
      <PersonalizationSection />
    </>
  )
}
