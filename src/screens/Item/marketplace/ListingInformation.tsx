/*
 * Shows the status, dates, ID and link of a listing in a card. useInformation gathers the values
 * and Fact drops the empty ones, so the card shrinks to what is known.
 */
import { Card } from '#/components/BaseElements/Card'
import { LinkButton } from '#/components/inputs/LinkButton'
import { openLink } from '#/components/messages/openLink'
import { InventoryListingStatusBadge } from '#/components/messages/statusBadges'
import { asText } from '#/core/text/asText'
import { useVestiaireListingMessage } from '#/forms/marketplaces/vestiaire/useVestiaireListingMessage'
import type { MarketplaceOrGeneral } from '#/model/marketplaces/marketplaces'
import { Fact, Facts } from './Facts'
import { useInformation } from './useInformation'

export function ListingInformation({ marketplaceID }: { marketplaceID: MarketplaceOrGeneral }) {
  const { status, created, lastModified, lastListed, listedID, listingURL } = useInformation(marketplaceID)
  // This disables the link button but does not hide it, so the row stays while the page may be
  // lacking.
  const { mayLackPage } = useVestiaireListingMessage({ activeFormID: marketplaceID })

  // Status and URL are guarded with && because an element is truthy whatever its props are.
  // Without the guard, Fact would show a title over a badge or button that has no data.
  return (
    <Card marginT="x2">
      <Facts>
        <Fact title="Listing Status">{status && <InventoryListingStatusBadge status={status} />}</Fact>
        <Fact title="Created">{created}</Fact>
        <Fact title="Last Saved">{lastModified}</Fact>
        <Fact title="Listed Date">{lastListed}</Fact>
        <Fact title="Listing ID">{asText(listedID)}</Fact>
        <Fact title="Listing URL">
          {listingURL && (
            <LinkButton
              role="link"
              text="View Listing"
              marginV={-12}
              disabled={mayLackPage}
              onPress={() => openLink(listingURL)}
            />
          )}
        </Fact>
      </Facts>
    </Card>
  )
}
