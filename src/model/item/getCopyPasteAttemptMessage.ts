/*
 * Turns the outcome of a copy-and-paste attempt into a message for the listing. Error text gives
 * an 'error' message that quotes it; otherwise the seller gets an 'info' message with three steps
 * in HTML, naming the marketplace. Both carry the account along.
 */
import { marketplaceNames } from '#/core/text/marketplaceNames'
import type { ListingAttemptMessage } from './ListingAttemptMessage'

interface Attempt extends Pick<ListingAttemptMessage, 'marketplaceAccount'> {
  marketplaceID: string
  errors?: string
}

/** What a listing says after it was copied into the marketplace's own form. */
export function getCopyPasteAttemptMessage({
  marketplaceID,
  errors,
  marketplaceAccount,
}: Attempt): ListingAttemptMessage {
  // An empty text counts as no error, just like undefined.
  if (errors)
    return { type: 'error', message: `Copy and Paste finished with errors. ${errors}`, marketplaceAccount }

  const name = marketplaceNames(marketplaceID)
  const message = `Once you finish listing your item on ${name}:
<ol>
  <li><strong>Copy the URL</strong> and then return to Tralix.</li>
  <li><strong>Select the Mark as Listed ✅</strong>&nbsp; option on the sidebar dropdown for ${name}.</li>
  <li><strong>Paste the item’s URL</strong> to finish marking the item as listed.</li>
</ol>`
  return { type: 'info', message, marketplaceAccount }
}
