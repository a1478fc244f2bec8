/*
 * Lays out the general form as a stack of sections, with the action bar beneath the page. No item
 * data passes through here: the sections get theirs from hooks and field names, and the ones
 * shared with marketplace forms are told which form they serve by the ID general.
 */
import { Container } from '#/components/BaseElements/Container'
import { BelowTheFold } from '#/components/layout/BelowTheFold'
import { Page } from '#/components/layout/Page'
import { CategorySection } from '#/forms/fields/category/CategorySection'
import { MediaSections } from '#/forms/media/MediaSections'
import { AISuggestionCycleBtn } from '#/forms/suggestions/AISuggestionCycleBtn'
import { SaleDetailsBox } from '#/screens/Sales/details/SaleDetailsBox'
import { HideFormOnLoading } from '../form/HideFormOnLoading'
import { HeaderForm } from '../marketplace/HeaderForm'
import { ListingInformation } from '../marketplace/ListingInformation'
import { StartWithATemplateButton } from '../templates/StartWithATemplateButton'
import { AdditionalDetailSection } from './AdditionalDetailSection'
import { ItemDetailSection } from './ItemDetailSection'
import { MarketplaceFormsSection } from './MarketplaceFormsSection'
import { PackageDetailsSection } from './PackageDetailsSection'
import { PriceSection } from './PriceSection'
import { SizeSection } from './SizeSection'

/** The general form: the item as the seller describes it once, for every marketplace. */
export function TralixForm() {
  // The order numbers in the sections rise with this layout: item details 2 to 11, size 150 and
  // 151, package 200 and 201, price 202 and 203, additional details 204 and 205. Moving a section
  // therefore means renumbering its fields if the two are to agree. The action bar is a sibling of
  // Page, not a part of its content.
  return (
    <HideFormOnLoading>
      <Container fill testID="item-form">
        <Page>
          <StartWithATemplateButton />
          <HeaderForm marketplaceID="general" />
          <SaleDetailsBox marketplaceID="general" />
          <MediaSections marketplaceID="general" />
          <ItemDetailSection />
          <BelowTheFold>
            <CategorySection
              marketplaceID="general"
              name="generalDetails.categoryV2"
              accessory={AISuggestionCycleBtn}
            >
              <SizeSection />
            </CategorySection>
            <PackageDetailsSection />
            <PriceSection />
            <AdditionalDetailSection />
            <ListingInformation marketplaceID="general" />
          </BelowTheFold>
        </Page>
        <MarketplaceFormsSection />
      </Container>
    </HideFormOnLoading>
  )
}
