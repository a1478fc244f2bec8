/*
 * Asks whether the open item's listing is still under review. It needs the Vestiaire form, a live
 * session and a listed id; without any one of them no request is made.
 */
import { Logger } from '#/core/context/Logger'
import { useLookup } from '#/core/hooks/useLookup'
import { asText } from '#/core/text/asText'
import { useItemSelectors } from '#/item/store/itemContexts'
import { isUnderReview } from '#/marketplaces/adapters/vestiaire/productPage'
import { useLiveSession } from '#/marketplaces/connections/useMarketplaceSession'

/**
 * Turns a failed request into "not under review" after logging it, so the form shows no notice.
 */
function knowNothing(error: unknown) {
  Logger().extend('[VC] VestiaireListingMessage').warn('Could not retrieve item information', {}, error)
  return false
}

/** Whether the open item's Vestiaire listing still waits for its page. For any other form it asks nothing. */
export function useVestiaireListingMessage({ activeFormID }: { activeFormID?: string }) {
  const session = useLiveSession('vestiaire')
  const listedID = asText(useItemSelectors().listing('vestiaire')?.listedID)
  const isAsked = activeFormID === 'vestiaire' && session && listedID
  const { answer = false, isLoading } = useLookup(
    isAsked ? () => isUnderReview(session, listedID).catch(knowNothing) : undefined,
    listedID,
  )
  // While loading, the message stays hidden but `mayLackPage` is already true, as the page's
  // existence is not yet established.
  return { showUnderReviewMsg: answer, mayLackPage: answer || isLoading }
}
