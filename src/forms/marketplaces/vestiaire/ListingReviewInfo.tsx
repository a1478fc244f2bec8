/*
 * Tells the seller that the listing still waits for Vestiaire's review, and renders nothing
 * otherwise.
 */
import { Alert } from '#/components/messages/Alert'
import { useVestiaireListingMessage } from './useVestiaireListingMessage'

const UNDER_REVIEW =
  'Your listing is under review by Vestiaire Collective — this is a standard step in their listing process. If everything is correct, you can expect your listing to be live within 48 hours. This message will disappear once your listing is live. Please review your live listing on Vestiaire Collective to confirm that it meets your expectations.'

export function ListingReviewInfo() {
  // The flag is false while the look-up runs and after it fails, so the notice appears on a
  // positive answer alone.
  const { showUnderReviewMsg } = useVestiaireListingMessage({ activeFormID: 'vestiaire' })
  if (!showUnderReviewMsg) return null
  return <Alert blue iconName="alert-circle" testID="listing-review-info" text={UNDER_REVIEW} />
}
