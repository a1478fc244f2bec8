/*
 * Composes the Vestiaire form around the draft that the marketplace needs before the other details
 * can be filled in. `useDraftStep` works out where the seller stands, and its result goes to the
 * category section, which drives it, and to the sections below, which wait for it.
 */
import { MediaSections } from '#/forms/media/MediaSections'
import { CategorySpecificsSection } from '#/forms/specifics/CategorySpecificsSection'
import type { MarketplaceFormProps } from '../MarketplaceFormProps'
import { AdditionalDetailsSection } from './AdditionalDetailsSection'
import { Dimmed } from './Dimmed'
import { ItemCategorySection } from './ItemCategorySection'
import { ItemDetailSection } from './ItemDetailSection'
import { ListingReviewInfo } from './ListingReviewInfo'
import { PricingSection } from './PricingSection'
import { type DraftStep, useDraftStep } from './useDraftStep'
import { VCShippingSection } from './VCShippingSection'
import { VestiaireSpecificsRenderer } from './VestiaireSpecificsRenderer'

export function VestiaireCollectiveForm({ save }: MarketplaceFormProps) {
  // Called once and shared. The hook holds the editing flag and the last failure in its own state,
  // so a second call would let the sections disagree about the status.
  const step = useDraftStep(save)
  return (
    <>
      <ListingReviewInfo />
      <ItemCategorySection {...step} />
      <OverlaySection {...step} />
    </>
  )
}

/** All that waits for the draft. */
function OverlaySection({ status, draftId, draft }: DraftStep) {
  // Anything but 'loaded' locks these sections, 'editing' included: the old draft still exists
  // then, but confirming may replace it with one that has other fields.
  const readonly = status !== 'loaded'
  return (
    <Dimmed isDimmed={readonly} testID="vestiaire-overlay">
      <MediaSections marketplaceID="vestiaire" readonly={readonly} disabled={readonly} />
      <ItemDetailSection readonly={readonly} />
      {/* The fields are the draft's, not the category's: each new draft loads its own. */}
      {draftId ? (
        <CategorySpecificsSection
          key={draftId}
          marketplaceID="vestiaire"
          readonly={readonly}
          CustomPropertyRenderer={VestiaireSpecificsRenderer}
        />
      ) : null}
      <VCShippingSection readonly={readonly} />
      <PricingSection readonly={readonly} draftId={draftId} page={draft?.page} />
      <AdditionalDetailsSection readonly={readonly} />
    </Dimmed>
  )
}
